/*
 * Estimates what guests eat and pay between the server's replies. UpdateData turns the server's
 * rows into trays; EatFromTrays then counts each one down by the clock and passes the result on to
 * the player's coins and experience, the order points and the dish on the counter. The number in
 * tray_ and the stock in the café's dishes are lowered separately, so both have to go by the same
 * units.
 */
#include "state/cafe/cafe_tray_service.h"

#include <algorithm>

#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"

namespace state {

CafeTrayService::CafeTrayService(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id,
                                 base::DateTime time_end)
    : dish_id(dish_id), counter_id(counter_id) {
  Update(count, time_end);
}

void CafeTrayService::Update(int count, base::DateTime time_end) {
  tray_.count = count;
  tray_.end = time_end;
  const auto* dish = master::Get<wire::Dish>(dish_id);
  // For an unknown dish the count and the end are already taken over, while unit size and pace
  // stay as they were.
  if (!dish) return;
  const CafeInfo& cafe = *GameDataInfo::Inst().cafe_info;
  tray_.per_unit = dish->_tray_services_num;
  // The pace is worked out here only, so new tables or effects count from the next Update on.
  tray_.seconds_per_unit =
      wire::rules::SecondsPerUnit(dish->_tray_services_time, cafe.Efficacy().cafe_factor_customer_speed,
                                  cafe.furniture->CountTablesWithChair());
}

base::Span CafeTrayService::RestTime() const {
  return tray_.end - DateTimeNow();
}

int CafeTrayService::Eat() {
  if (tray_.count < 1) return 0;
  const int units = tray_.UnitsGone(DateTimeNow());
  // The last unit may be short: with 5 dishes left, 2 per unit and 3 units gone, 5 - 6 is held at
  // 0.
  tray_.count = std::max(tray_.count - units * tray_.per_unit, 0);
  did_eat();
  return units;
}

int CafeTrayService::Coin() const {
  return GetDishPrice(dish_id) * tray_.per_unit;
}

int CafeTrayService::GetDishPrice(wire::Id<wire::Dish> dish_id) {
  const CafeInfo& cafe = *GameDataInfo::Inst().cafe_info;
  const auto dish = cafe.dishes->GetDishData(dish_id);
  return dish ? wire::rules::WithPercent(dish->data.price, cafe.Efficacy().cafe_factor_currency) : 0;
}

std::vector<PieceId> CafeTrayServiceInfo::EatFromTrays() {
  const auto& player = GameDataInfo::Inst();
  std::vector<PieceId> empty;
  for (const auto& tray : tray_services) {
    const int units = tray->Eat();
    if (units == 0) continue;
    // 3 units of 2 dishes at 10 coins make 3 * 20 = 60 coins. Experience goes by units, not by
    // dishes.
    const int coin = units * tray->Coin();
    player.user->user_status.AddCoin(coin);
    player.user->user_status.AddExp(units * tray->exp);
    player.cafe_info->order->AddArrivalPoint(coin);
    const auto dish = player.cafe_info->dishes->GetDishData(tray->dish_id);
    if (dish && dish->EatFromTray(tray->counter_id, units * tray->ConsumeCount())) {
      empty.push_back(tray->counter_id);
    }
  }
  return empty;
}

void CafeTrayServiceInfo::UpdateData(const wire::List<wire::UserTrayService>& tray_services_server) {
  if (!tray_services_server) return;
  // The old trays are kept aside so that a matching one can be taken back with its did_eat
  // listeners.
  const auto known = std::exchange(tray_services, {});
  for (const auto& row : tray_services_server) {
    const auto counter = GameDataInfo::Inst().cafe_info->furniture->GetPiece(row->_user_cafe_furniture_id);
    // An empty row, or one whose counter isn't on the map, gets no tray, and a former tray there
    // drops out.
    if (row->_num == 0 || !counter) continue;
    const auto same = std::ranges::find_if(known, [&](const auto& tray) {
      return tray->counter_id == counter->piece_id && tray->dish_id == row->_dish_id;
    });
    if (same == known.end()) {
      tray_services.push_back(std::make_shared<CafeTrayService>(row->_dish_id, row->_num, counter->piece_id,
                                                                row->_tray_services_end_time));
    } else {
      (*same)->Update(row->_num, row->_tray_services_end_time);
      tray_services.push_back(*same);
    }
  }
}

void CafeTrayServiceInfo::TutorialAddTrayService(wire::Id<wire::Dish> dish_id, int count,
                                                 PieceId counter_id) {
  constexpr base::Span kHalfADay = base::Span::WholeSeconds(12 * 3600);
  auto tray = std::make_shared<CafeTrayService>(dish_id, count, counter_id, DateTimeNow() + kHalfADay);
  tray->exp = 0;
  tray_services = {std::move(tray)};
}

int64_t CafeTrayServiceInfo::GetTrayServiceMaxTime() const {
  if (tray_services.empty()) return 0;
  // Starting from a real tray instead of 0 lets the result go below zero once all ends have
  // passed: -5 and -2 seconds give -2.
  base::Span longest = tray_services.front()->RestTime();
  for (const auto& tray : tray_services) longest = std::max(longest, tray->RestTime());
  return longest.ticks / base::Span::kPerSecond;
}

}  // namespace state
