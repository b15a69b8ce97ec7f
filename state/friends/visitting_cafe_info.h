#pragma once
// The café on show while the player visits somebody.

#include <cstdint>
#include <memory>
#include <vector>

#include "state/cafe/cafe_define.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/orders/step_order_data.h"
#include "state/player/game_data_avatar_info.h"
#include "wire/list.h"

namespace wire {
struct Other;
struct OtherCafeDeckMember;
struct OtherCard;
struct OtherTrayService;
struct ResponseCafeOtherLoad;
struct ResponseCustomerGetReceivedHelpListByUserId;
}  // namespace wire

namespace game {

class FurnitureInfo;
class StoveData;

class VisittingCafeInfo {
 public:
  // A clerk who works there.
  struct Clerk {
    uint64_t IdServer = 0;  // the owner's card; by it requests name the clerk
    uint64_t IdCard = 0;    // the master card
  };

  CafeDefine::CafeType CafeType = CafeDefine::CafeType::Home;
  // The player's own café is on show. The rest then is that of the last visit.
  bool IsHome() const { return CafeType == CafeDefine::CafeType::Home; }

  std::shared_ptr<wire::Other> OwnerCurrent;  // null before the first visit
  GameDataAvatarInfo Avatar;                  // of the owner
  std::vector<std::shared_ptr<wire::OtherEquipAvatarCostume>> EquipAvatarCostume;
  std::shared_ptr<FurnitureInfo> Funiture;         // null before the first visit
  std::vector<std::shared_ptr<StoveData>> Stoves;  // on which something cooks
  std::vector<TrayServiceData> Trays;
  std::vector<Clerk> Clerks;
  // Guests who wait for help: those of this café, and of friends at whose orders the player has looked since.
  std::vector<std::shared_ptr<HelpSpecialOrderData>> SpecialOrder;
  std::vector<std::shared_ptr<HelpVipOrderData>> VipOrder;
  // The one of the same visit as a call for help; null if it is over.
  StepOrderPtr FindOrder(const MultiStepOrderDataBase& call) const;

  // --- replies ---
  void UpdateCafeData(const wire::ResponseCafeOtherLoad& reply);
  void UpdateTrayService(const wire::List<wire::OtherTrayService>& trays);
  void UpdateAvatar(const wire::List<wire::OtherEquipAvatarCostume>& costumes);
  void UpdateClerks(const wire::List<wire::OtherCard>& cards);
  // All guests of one owner. Whoever holds the order of one, as figures do, sees its news.
  void UpdateCustomers(uint64_t ownerId, const wire::ResponseCustomerGetReceivedHelpListByUserId& reply);
  // After a delivery.
  void UpdateCustomers(const wire::OtherArrivalSpecialCustomer& customer,
                       const wire::List<wire::OtherArrivalSpecialCustomerOrder>& orders);
  void UpdateCustomers(const wire::OtherArrivalVipCustomer& customer,
                       const wire::List<wire::OtherArrivalVipCustomerOrder>& orders);
};

}  // namespace game
