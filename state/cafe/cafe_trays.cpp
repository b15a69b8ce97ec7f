/*
 * Keeps the trays in step with the server and estimates sales in between. Update rebuilds the list
 * from a reply and reuses the objects that still fit; EatFromTrays advances them by the clock,
 * books the earnings and announces counters that ran empty through the café's did_change_dishes.
 * Trays that a reply no longer names are emptied and announced too, so whoever still holds one
 * sees it end.
 */
#include "state/cafe/cafe_trays.h"

#include <algorithm>
#include <utility>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/common/server_time.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/rules/dishes.h"
#include "wire/structures/master_dishes.h"
#include "wire/structures/user_kitchen.h"

namespace state {

Tray::Tray(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id, base::DateTime time_end)
    : dish_id(dish_id), counter_id(counter_id) {
  // The ids are set before this runs, which Update needs to look up the dish.
  Update(count, time_end);
}

void Tray::Update(int count, base::DateTime time_end) {
  tray_.count = count;
  tray_.end = time_end;
  const auto* dish = master::Find<wire::Dish>(dish_id);
  if (!dish) return;
  const Cafe& cafe = *ThePlayer().cafe;
  tray_.per_unit = dish->_tray_services_num;
  tray_.seconds_per_unit =
      wire::rules::SecondsPerUnit(dish->_tray_services_time, cafe.Efficacy().cafe_factor_customer_speed,
                                  cafe.furniture->tables_with_chair);
}

base::Duration Tray::RestTime() const {
  return tray_.end - DateTimeNow();
}

int Tray::Eat() {
  // An empty tray stays silent: did_eat doesn't fire again for it.
  if (tray_.count < 1) return 0;
  const int units = tray_.UnitsGone(DateTimeNow());
  tray_.count = std::max(tray_.count - units * tray_.per_unit, 0);
  did_eat();
  return units;
}

int Tray::Coin() const {
  return GetDishPrice(dish_id) * tray_.per_unit;
}

int Tray::GetDishPrice(wire::Id<wire::Dish> dish_id) {
  const Cafe& cafe = *ThePlayer().cafe;
  const auto dish = cafe.dishes->Find(dish_id);
  // A dish that the player doesn't have is worth 0, so its tray sells without earning.
  return dish ? wire::rules::TrayCoin(dish->recipe.price, cafe.Efficacy().cafe_factor_currency) : 0;
}

void CafeTrays::EatFromTrays() {
  const auto& player = ThePlayer();
  for (const auto& tray : all) {
    const int units = tray->Eat();
    // Nothing to book yet, though Eat has already fired did_eat if the tray had dishes.
    if (units == 0) continue;
    const int coin = units * tray->Coin();
    player.user->status.AddCoin(coin);
    player.user->status.AddExp(units * tray->exp);
    player.cafe->orders->AddArrivalPoint(coin);
    const auto dish = player.cafe->dishes->Find(tray->dish_id);
    if (dish && dish->EatFromTray(tray->counter_id, units * tray->ConsumeCount()))
      player.cafe->did_change_dishes(tray->counter_id);
  }
}

void CafeTrays::Update(const wire::List<wire::UserTrayService>& rows) {
  // A reply without this list leaves the trays alone; an empty list clears them.
  if (!rows) return;
  const auto known = std::exchange(all, {});
  for (const auto& row : rows) {
    const auto counter = ThePlayer().cafe->furniture->FindPiece(row->_user_cafe_furniture_id);
    if (row->_num == 0 || !counter) continue;
    const auto same = std::ranges::find_if(known, [&](const auto& tray) {
      // Both ids must match because they are const in a tray: another dish on the same counter
      // needs a new object.
      return tray->counter_id == counter->piece_id && tray->dish_id == row->_dish_id;
    });
    if (same == known.end()) {
      all.push_back(
          std::make_shared<Tray>(row->_dish_id, row->_num, counter->piece_id, row->_tray_services_end_time));
    } else {
      (*same)->Update(row->_num, row->_tray_services_end_time);
      all.push_back(*same);
    }
  }
  // The others are empty, which the server may notice before the game does, or their counters have new
  // numbers.
  for (const auto& tray : known) {
    // Compares pointers, so a tray replaced on its counter by one with another dish is also ended
    // here.
    if (std::ranges::find(all, tray) != all.end()) continue;
    // With a count of 0 a later Eat returns at once, and RestTime starts from zero.
    tray->Update(0, DateTimeNow());
    tray->did_eat();
    ThePlayer().cafe->did_change_dishes(tray->counter_id);
  }
}

void CafeTrays::TutorialAdd(wire::Id<wire::Dish> dish_id, int count, PieceId counter_id) {
  constexpr base::Duration kHalfADay = base::Duration::WholeSeconds(12 * 3600);
  auto tray = std::make_shared<Tray>(dish_id, count, counter_id, DateTimeNow() + kHalfADay);
  // The tutorial's tray earns coins but no experience.
  tray->exp = 0;
  all = {std::move(tray)};
}

int64_t CafeTrays::SecondsUntilAllSold() const {
  if (all.empty()) return 0;
  base::Duration longest = all.front()->RestTime();
  for (const auto& tray : all) longest = std::max(longest, tray->RestTime());
  // The division cuts the fraction: 2.9 seconds left count as 2.
  return longest.ticks / base::Duration::kPerSecond;
}

}  // namespace state
