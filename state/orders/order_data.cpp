/*
 * Fills in the visits of ordinary and takeout customers, from a server record or from random
 * master rows, and works out what a takeout order pays. An ordinary customer gets a look on
 * construction, but no dish until SetOrderDish is called. A takeout customer built from an arrival
 * goes through UpdateCustomerData, which also takes later records of the visit. Dish name, stock
 * and rewards aren't stored: they go through Dish() on each call and so follow the player's
 * current state.
 */
#include "state/orders/order_data.h"

#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/common/random.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/friends/visiting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/user_customers.h"

namespace state {
namespace {

using CafeDefine::CustomerType;

// A random row of a table; null if the table is empty.
template <typename Row>
const Row* AnyOf() {
  const auto rows = master::Table<Row>();
  // An empty table has no index to draw, so this is checked before Below is called.
  return rows.empty() ? nullptr : &rows[Random::Inst().Below(rows.size())];
}

}  // namespace

void OrderBase::SetMoveData(PieceId chair_id, Point start, Point arrive) {
  this->chair_id = chair_id;
  start_point = start;
  arrive_point = arrive;
}

// --- ordinary customers ---

NormalOrderData::NormalOrderData(VisitId id, CustomerType type) : OrderBase(id, type) {
  // If the table is empty, character_id keeps its default.
  if (const auto* look = AnyOf<wire::NormalCustomer>()) character_id = look->_character_asset_id;
}

void NormalOrderData::SetOrderDish() {
  const auto& player = GameDataInfo::Inst();
  std::vector<wire::Id<wire::Dish>> dishes;
  if (player.visiting_cafe->IsHome()) {
    for (const auto& dish : player.cafe_info->dishes->GetTrayItems()) dishes.push_back(dish->DishId());
  } else {
    // One entry per tray: a dish on two of three trays has two of the three entries to draw from.
    for (const auto& tray : player.visiting_cafe->trays) dishes.push_back(tray.dish_id);
  }
  // Without dishes the id is reset to 0, so an earlier choice doesn't linger.
  order_dish_id = dishes.empty() ? wire::Id<wire::Dish>{} : dishes[Random::Inst().Below(dishes.size())];
}

// --- takeout customers ---

TakeoutOrderData::TakeoutOrderData(const wire::UserArrivalTakeoutCustomer& arrival)
    : OrderBase(uint64_t{arrival._id}, CustomerType::Takeout) {
  UpdateCustomerData(arrival);
}

TakeoutOrderData::TakeoutOrderData(VisitId id) : OrderBase(id, CustomerType::Takeout) {
  // Sets the name and look alone; the dish, its count and the bonuses keep their defaults.
  if (const auto* customer = AnyOf<wire::TakeoutCustomer>()) SetCustomer(*customer);
}

void TakeoutOrderData::SetCustomer(const wire::TakeoutCustomer& customer) {
  customer_name = customer._name;
  character_id = customer._character_asset_id;
}

void TakeoutOrderData::UpdateCustomerData(const wire::UserArrivalTakeoutCustomer& arrival) {
  arrival_customer_id = uint64_t{arrival._id};
  status = wire::SymbolDefine::CustomerStatus{arrival._customer_status};
  dish_id = arrival._dish_id;
  dish_count = arrival._dish_count;
  bonus_coin_ = arrival._order_bonus_coin;
  bonus_exp_ = arrival._order_bonus_exp;
  // If the master row isn't found, name and look stay as they were, while the fields above are
  // already updated.
  if (const auto* customer = master::Get<wire::TakeoutCustomer>(arrival._takeout_customer_id))
    SetCustomer(*customer);
}

std::shared_ptr<DishData> TakeoutOrderData::Dish() const {
  return GameDataInfo::Inst().cafe_info->dishes->GetOrBeginners(dish_id);
}

std::string TakeoutOrderData::DishName() const {
  return Dish()->data.dish_name;
}

int TakeoutOrderData::DishStockCount() const {
  return Dish()->StockCount();
}

int TakeoutOrderData::RewardCoin() const {
  const int percent = GameDataInfo::Inst().cafe_info->Efficacy().cafe_factor_currency;
  return wire::rules::TakeoutCoin(Dish()->data.price, percent, dish_count, bonus_coin_);
}

int TakeoutOrderData::RewardPoint() const {
  // Kept as a float so that a fractional factor reaches the rule; RewardCoin passes a whole
  // number.
  const float percent = GameDataInfo::Inst().cafe_info->Efficacy().cafe_factor_exp_review;
  return wire::rules::TakeoutExp(Dish()->data.exp, percent, dish_count, bonus_exp_);
}

}  // namespace state
