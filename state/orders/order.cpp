/*
 * Fills in what each visiting customer looks like and orders, and works out what a takeout order
 * pays. Ordinary customers get a random look and later a random dish from the café on show.
 * Takeout customers are filled from a server record, or from a random master row when they are
 * mere decoration. Their stock and rewards are computed anew from the player's dish and café on
 * each call, so the results can change while the order waits.
 */
#include "state/orders/order.h"

#include <cstdint>
#include <vector>

#include "state/cafe/cafe.h"
#include "state/cafe/cafe_trays.h"
#include "state/common/random.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/user_customers.h"

namespace state {
namespace {

// A random row of a table; null if the table is empty.
template <typename Row>
const Row* AnyOf() {
  const auto rows = master::Table<Row>();
  // The empty case is handled first, since there is no valid index to draw.
  return rows.empty() ? nullptr : &rows[TheRandom().Below(rows.size())];
}

}  // namespace

void OrderBase::SetPlaces(PieceId chair_id, Point start, Point arrive) {
  this->chair_id = chair_id;
  start_point = start;
  arrive_point = arrive;
}

// --- ordinary customers ---

NormalOrder::NormalOrder(VisitId id, CustomerType type) : OrderBase(id, type) {
  // Orders that represent other players pass through here too, so they also get a random look.
  // With an empty table, character_id keeps its default.
  if (const auto* look = AnyOf<wire::NormalCustomer>()) character_id = look->_character_asset_id;
}

void NormalOrder::SetOrderDish() {
  const auto& player = ThePlayer();
  std::vector<wire::Id<wire::Dish>> dishes;
  // At home the dishes come from the player's own trays, elsewhere from the visited café's. The
  // list keeps repeats: if two of three entries are the same dish, it holds two of the three
  // chances.
  if (player.visit->IsHome()) {
    for (const auto& dish : player.cafe->dishes->GetTrayItems()) dishes.push_back(dish->DishId());
  } else {
    for (const auto& tray : player.visit->trays) dishes.push_back(tray.dish_id);
  }
  // Empty trays give the zero id, which stands for nothing to eat.
  order_dish_id = dishes.empty() ? wire::Id<wire::Dish>{} : dishes[TheRandom().Below(dishes.size())];
}

// --- takeout customers ---

TakeoutOrder::TakeoutOrder(const wire::UserArrivalTakeoutCustomer& arrival)
    : OrderBase(uint64_t{arrival._id}, CustomerType::Takeout) {
  UpdateCustomer(arrival);
}

TakeoutOrder::TakeoutOrder(VisitId id) : OrderBase(id, CustomerType::Takeout) {
  // Only name and look are set; dish_count stays 0, as there is no server record behind this
  // visit.
  if (const auto* customer = AnyOf<wire::TakeoutCustomer>()) SetCustomer(*customer);
}

void TakeoutOrder::SetCustomer(const wire::TakeoutCustomer& customer) {
  customer_name = customer._name;
  character_id = customer._character_asset_id;
}

void TakeoutOrder::UpdateCustomer(const wire::UserArrivalTakeoutCustomer& arrival) {
  // Serves both the constructor and later replies, so each field of the record must be copied here
  // to stay current.
  arrival_customer_id = uint64_t{arrival._id};
  status = wire::CustomerStatus{arrival._customer_status};
  dish_id = arrival._dish_id;
  dish_count = arrival._dish_count;
  bonus_coin_ = arrival._order_bonus_coin;
  bonus_exp_ = arrival._order_bonus_exp;
  // If the master row is missing, the earlier name and look remain.
  if (const auto* customer = master::Find<wire::TakeoutCustomer>(arrival._takeout_customer_id))
    SetCustomer(*customer);
}

std::shared_ptr<Dish> TakeoutOrder::OwnDish() const {
  // The methods below use the result without a test, so it must not be null.
  return ThePlayer().cafe->dishes->GetOrBeginners(dish_id);
}

std::string TakeoutOrder::DishName() const {
  return OwnDish()->recipe.dish_name;
}

int TakeoutOrder::DishStockCount() const {
  return OwnDish()->StockCount();
}

int TakeoutOrder::RewardCoin() const {
  // The café's effect is read now, whereas the bonus is the amount from the last server record.
  const int percent = ThePlayer().cafe->Efficacy().cafe_factor_currency;
  return wire::rules::OrderCoin(OwnDish()->recipe.price, percent, dish_count, bonus_coin_);
}

int TakeoutOrder::RewardPoint() const {
  // Kept as a float, unlike the whole-number percent in RewardCoin.
  const float percent = ThePlayer().cafe->Efficacy().cafe_factor_exp_review;
  return wire::rules::OrderExp(OwnDish()->recipe.exp, percent, dish_count, bonus_exp_);
}

}  // namespace state
