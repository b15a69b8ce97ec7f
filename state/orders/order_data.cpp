#include "state/orders/order_data.h"

#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/random.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/structures/master_customers.h"
#include "wire/structures/user_customers.h"

namespace game {
namespace {

using CafeDefine::CustomerType;

// Any row of a table; null if it is empty.
template <typename Row>
const Row* AnyOf() {
  const auto rows = master::Table<Row>();
  return rows.empty() ? nullptr : &rows[CRandom::Inst().Below(rows.size())];
}

}  // namespace

void OrderDataBase::SetMoveData(uint32_t chairId, Point start, Point arrive) {
  ChairId = chairId;
  StartPoint = start;
  ArrivePoint = arrive;
}

// --- ordinary guests ---

NormalOrderData::NormalOrderData(VisitId id, CustomerType type) : OrderDataBase(id, type) {
  if (const auto* look = AnyOf<wire::NormalCustomer>()) CharacterId = look->_character_asset_id;
}

void NormalOrderData::SetOrderCuisine() {
  const auto& player = GameDataInfo::Inst();
  std::vector<uint64_t> dishes;
  if (player.VisittingCafe->IsHome()) {
    for (const auto& dish : player.CafeInfo->CuisineData->GetTrayItems()) dishes.push_back(dish->CuisineId());
  } else {
    for (const auto& tray : player.VisittingCafe->Trays) dishes.push_back(tray.CuisineID);
  }
  OrderCuisineId = dishes.empty() ? 0 : dishes[CRandom::Inst().Below(dishes.size())];
}

// --- takeout guests ---

TakeoutOrderData::TakeoutOrderData(const wire::UserArrivalTakeoutCustomer& arrival)
    : OrderDataBase(uint64_t{arrival._id}, CustomerType::Takeout) {
  UpdateCustomerData(arrival);
}

TakeoutOrderData::TakeoutOrderData(VisitId id) : OrderDataBase(id, CustomerType::Takeout) {
  if (const auto* customer = AnyOf<wire::TakeoutCustomer>()) SetCustomer(*customer);
}

void TakeoutOrderData::SetCustomer(const wire::TakeoutCustomer& customer) {
  CustomerName = customer._name;
  CharacterId = customer._character_asset_id;
}

void TakeoutOrderData::UpdateCustomerData(const wire::UserArrivalTakeoutCustomer& arrival) {
  ArrivalCustomerId = uint64_t{arrival._id};
  Status = wire::SymbolDefine::CustomerStatus{arrival._customer_status};
  DishId = arrival._dish_id;
  DishCount = arrival._dish_count;
  bonus_coin_ = arrival._order_bonus_coin;
  bonus_exp_ = arrival._order_bonus_exp;
  if (const auto* customer = master::Get<wire::TakeoutCustomer>(arrival._takeout_customer_id))
    SetCustomer(*customer);
}

std::shared_ptr<CuisineData> TakeoutOrderData::Dish() const {
  return GameDataInfo::Inst().CafeInfo->CuisineData->GetOrBeginners(DishId);
}

std::string TakeoutOrderData::DishName() const {
  return Dish()->data.cuisineName;
}

int TakeoutOrderData::DishStockCount() const {
  return Dish()->StockCount();
}

int TakeoutOrderData::RewardCoin() const {
  const int percent = GameDataInfo::Inst().CafeInfo->Efficacy().CafeFactorCurrency;
  return wire::rules::TakeoutCoin(Dish()->data.price, percent, DishCount, bonus_coin_);
}

int TakeoutOrderData::RewardPoint() const {
  const float percent = GameDataInfo::Inst().CafeInfo->Efficacy().CafeFactorExpReview;
  return wire::rules::TakeoutExp(Dish()->data.exp, percent, DishCount, bonus_exp_);
}

}  // namespace game
