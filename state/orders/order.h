#pragma once
// The customers' visits, and what they order.

#include <functional>
#include <memory>
#include <string>
#include <utility>

#include "state/cafe/cafe_kinds.h"
#include "state/cafe/point.h"
#include "wire/id.h"

namespace wire {
struct CharacterAsset;
struct Dish;
struct TakeoutCustomer;
struct UserArrivalTakeoutCustomer;
}  // namespace wire

namespace state {

class Dish;
struct OtherPlayer;

// Identifies a visit together with the customer's type: special customers, VIPs and takeout customers are
// numbered separately.
using VisitId = wire::Id<class OrderBase>;

// One visit of one customer. The figure in the café, the lists and the screens share this record.
class OrderBase {
 public:
  virtual ~OrderBase() = default;

  VisitId arrival_customer_id;  // a running number for ordinary customers
  const CustomerType type;
  wire::Id<wire::CharacterAsset> character_id;  // its look

  bool is_there = false;  // the figure is in its place at once, and doesn't walk there
  Point start_point;
  Point arrive_point;
  PieceId chair_id;
  bool is_sitting = false;
  void SetPlaces(PieceId chair_id, Point start, Point arrive);

  // Called when everything is delivered or when the order is given up; the figure then leaves, pleased or
  // not. Null while there is no figure.
  std::function<void()> did_cleared;
  std::function<void()> did_canceled;

 protected:
  OrderBase(VisitId visit, CustomerType type) : arrival_customer_id(visit), type(type) {}
};

// An ordinary customer, who eats one dish from a tray.
class NormalOrder : public OrderBase {
 public:
  explicit NormalOrder(VisitId id) : NormalOrder(id, CustomerType::Normal) {}

  wire::Id<wire::Dish> order_dish_id;  // 0 if there is nothing to eat
  // Picks a random dish from the trays of the café on show.
  void SetOrderDish();

 protected:
  NormalOrder(VisitId id, CustomerType type);
};

// A customer who represents another player.
class OtherOrder : public NormalOrder {
 public:
  OtherOrder(VisitId id, std::shared_ptr<const OtherPlayer> player)
      : NormalOrder(id, CustomerType::Other), player(std::move(player)) {}

  const std::shared_ptr<const OtherPlayer> player;
};

// A customer who takes a number of dishes home and pays for them.
class TakeoutOrder : public OrderBase {
 public:
  explicit TakeoutOrder(const wire::UserArrivalTakeoutCustomer& arrival);
  // A customer who is only decoration, in a café that the player visits.
  explicit TakeoutOrder(VisitId id);

  void UpdateCustomer(const wire::UserArrivalTakeoutCustomer& arrival);

  std::string customer_name;
  wire::CustomerStatus status = wire::CustomerStatus::Received;
  wire::Id<wire::Dish> dish_id;
  int dish_count = 0;

  std::string DishName() const;
  // How many of the dish the player has in stock.
  int DishStockCount() const;
  // The price of the order, with the current grade of the dish and the current effects of the café.
  int RewardCoin() const;
  int RewardPoint() const;

 private:
  void SetCustomer(const wire::TakeoutCustomer& customer);
  // The player's own dish, or one as a beginner cooks it if the player never cooked it.
  std::shared_ptr<Dish> OwnDish() const;

  int bonus_coin_ = 0;
  int bonus_exp_ = 0;
};

}  // namespace state
