#pragma once
// What the guests of the café want.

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

// Names a visit. Special guests, VIPs and takeout guests are numbered apart, so their type belongs to it.
using VisitId = wire::Id<class OrderBase>;

// One visit of one guest. The figure on the floor, the lists and the screens share the record, and see what
// changes in it.
class OrderBase {
 public:
  // Where a figure begins its way.
  enum class InitPos { Start = 0, Center = 1, End = 2, Max = 3 };

  virtual ~OrderBase() = default;

  VisitId arrival_customer_id;  // a running number for ordinary guests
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

// An ordinary guest, who eats one dish from a tray.
class NormalOrderData : public OrderBase {
 public:
  explicit NormalOrderData(VisitId id) : NormalOrderData(id, CafeDefine::CustomerType::Normal) {}

  wire::Id<wire::Dish> order_dish_id;  // 0 if there is nothing to eat
  // Chooses from what lies on the trays of the café on show.
  void SetOrderDish();

 protected:
  NormalOrderData(VisitId id, CafeDefine::CustomerType type);
};

// A guest who stands for another player.
class OtherOrderData : public NormalOrderData {
 public:
  OtherOrderData(VisitId id, std::shared_ptr<const state::PlayerData> player)
      : NormalOrderData(id, CafeDefine::CustomerType::Other), player_data(std::move(player)) {}

  const std::shared_ptr<const state::PlayerData> player_data;
};

// A guest who takes a number of dishes home and pays for them.
class TakeoutOrderData : public OrderBase {
 public:
  explicit TakeoutOrderData(const wire::UserArrivalTakeoutCustomer& arrival);
  // One who only stands about in a café that the player visits.
  explicit TakeoutOrderData(VisitId id);

  void UpdateCustomerData(const wire::UserArrivalTakeoutCustomer& arrival);

  std::string customer_name;
  wire::SymbolDefine::CustomerStatus status = wire::SymbolDefine::CustomerStatus::Received;
  wire::Id<wire::Dish> dish_id;
  int dish_count = 0;

  std::string DishName() const;
  // How many of the dish the player has in stock.
  int DishStockCount() const;
  // What it pays, with the dish's present grade and the café's present effects.
  int RewardCoin() const;
  int RewardPoint() const;

  // The guest's figure leaves on this call, once the dishes are delivered. Null while there is none.
  std::function<void()> did_finished;

 private:
  void SetCustomer(const wire::TakeoutCustomer& customer);
  // The player's own, or that of somebody who never cooked it.
  std::shared_ptr<DishData> Dish() const;

  int bonus_coin_ = 0;
  int bonus_exp_ = 0;
};

}  // namespace state
