#pragma once
// The café on show while the player visits somebody.

#include <memory>
#include <vector>

#include "state/cafe/cafe_kinds.h"
#include "state/cafe/cafe_trays.h"
#include "state/orders/step_order.h"
#include "state/player/avatar.h"
#include "wire/list.h"

namespace wire {
struct Card;
struct Other;
struct OtherCafeDeckMember;
struct OtherCard;
struct OtherTrayService;
struct ResponseCafeOtherLoad;
struct ResponseCustomerGetReceivedHelpListByUserId;
struct User;
struct UserCard;
}  // namespace wire

namespace state {

class Furnishings;
class Stove;

class VisitedCafe {
 public:
  // A clerk who works there.
  struct Clerk {
    wire::Id<wire::UserCard> server_id;  // the owner's card; names the clerk in requests
    wire::Id<wire::Card> card_id;        // the master card
  };

  CafeType cafe_type = CafeType::Home;
  // The player's own café is on show. The other members then still describe the last visit.
  bool IsHome() const { return cafe_type == CafeType::Home; }

  std::shared_ptr<wire::Other> owner;  // null before the first visit
  Avatar avatar;                       // of the owner
  std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>> owner_costumes;
  std::shared_ptr<Furnishings> furniture;      // null before the first visit
  std::vector<std::shared_ptr<Stove>> stoves;  // only those that are cooking
  std::vector<VisitedTray> trays;
  std::vector<Clerk> clerks;
  // Orders that need help: those of this café, and of other friends whose orders the player has opened since.
  std::vector<std::shared_ptr<HelpSpecialOrder>> special_orders;
  std::vector<std::shared_ptr<HelpVipOrder>> vip_orders;
  // The order of the same visit as a call for help; null if it is over.
  StepOrderPtr FindOrder(const StepOrder& call) const;

  // --- replies ---
  void Update(const wire::ResponseCafeOtherLoad& reply);
  void UpdateTrayService(const wire::List<wire::OtherTrayService>& trays);
  void UpdateAvatar(const wire::List<wire::OtherEquipAvatarCostume>& costumes);
  void UpdateClerks(const wire::List<wire::OtherCard>& cards);
  // Replaces the orders of one owner. Known orders stay the same objects, because figures hold them.
  void UpdateCustomers(wire::Id<wire::User> owner_id,
                       const wire::ResponseCustomerGetReceivedHelpListByUserId& reply);
  // Updates one order after a delivery.
  void UpdateCustomers(const wire::OtherArrivalSpecialCustomer& customer,
                       const wire::List<wire::OtherArrivalSpecialCustomerOrder>& orders);
  void UpdateCustomers(const wire::OtherArrivalVipCustomer& customer,
                       const wire::List<wire::OtherArrivalVipCustomerOrder>& orders);
};

}  // namespace state
