#pragma once
// The customers' visits, and what they order.

#include <functional>
#include <memory>
#include <string>

#include "state/cafe/cafe_define.h"
#include "state/cafe/point.h"
#include "wire/id.h"

namespace wire {
struct CharacterAsset;
struct Dish;
struct TakeoutCustomer;
struct UserArrivalTakeoutCustomer;
}  // namespace wire

namespace state {

class DishData;
struct PlayerData;

// Identifies a visit together with the customer's type: special customers, VIPs and takeout customers are
// numbered separately.
using VisitId = wire::Id<class OrderBase>;

// One visit of one customer. The figure in the café, the lists and the screens share this record.
class OrderBase {
 public:
  // Where a figure starts walking.
  enum class InitPos { Start = 0, Center = 1, End = 2, Max = 3 };

  virtual ~OrderBase() = default;

  VisitId arrival_customer_id;  // a running number for ordinary customers
  const CafeDefine::CustomerType type;
  wire::Id<wire::CharacterAsset> character_id;  // its look

  InitPos init_pos = InitPos::Start;
  Point start_point;
  Point arrive_point;
  PieceId chair_id;
  bool is_sitting = false;
  void SetMoveData(PieceId chair_id, Point start, Point arrive);

 protected:
  OrderBase(VisitId visit, CafeDefine::CustomerType type) : arrival_customer_id(visit), type(type) {}
};

// An ordinary customer, who eats one dish from a tray.
class NormalOrderData : public OrderBase {
 public:
  explicit NormalOrderData(VisitId id) : NormalOrderData(id, CafeDefine::CustomerType::Normal) {}

  wire::Id<wire::Dish> order_dish_id;  // 0 if there is nothing to eat
  // Picks a random dish from the trays of the café on show.
  void SetOrderDish();

 protected:
  NormalOrderData(VisitId id, CafeDefine::CustomerType type);
};

// A customer who represents another player.
class OtherOrderData : public NormalOrderData {
 public:
  OtherOrderData(VisitId id, std::shared_ptr<const state::PlayerData> player)
      : NormalOrderData(id, CafeDefine::CustomerType::Other), player_data(std::move(player)) {}

  const std::shared_ptr<const state::PlayerData> player_data;
};

// A customer who takes a number of dishes home and pays for them.
class TakeoutOrderData : public OrderBase {
 public:
  explicit TakeoutOrderData(const wire::UserArrivalTakeoutCustomer& arrival);
  // A customer who is only decoration, in a café that the player visits.
  explicit TakeoutOrderData(VisitId id);

  void UpdateCustomerData(const wire::UserArrivalTakeoutCustomer& arrival);

  std::string customer_name;
  wire::SymbolDefine::CustomerStatus status = wire::SymbolDefine::CustomerStatus::Received;
  wire::Id<wire::Dish> dish_id;
  int dish_count = 0;

  std::string DishName() const;
  // How many of the dish the player has in stock.
  int DishStockCount() const;
  // The price of the order, with the current grade of the dish and the current effects of the café.
  int RewardCoin() const;
  int RewardPoint() const;

  // Called once the dishes are delivered; makes the customer's figure leave. Null while there is no figure.
  std::function<void()> did_finished;

 private:
  void SetCustomer(const wire::TakeoutCustomer& customer);
  // The player's own dish, or one as a beginner cooks it if the player never cooked it.
  std::shared_ptr<DishData> Dish() const;

  int bonus_coin_ = 0;
  int bonus_exp_ = 0;
};

}  // namespace state
