/*
 * Works out the sales from trays when asked, without a timer. A tray stores its count and the time
 * at which it runs out; the units eaten so far follow from these, the dish and the number of
 * tables. ServeGuests books them as coins, exp and event points, while FillTray and RetimeTrays
 * move the end time. Sales must be booked before a tray is refilled or the tables change, because
 * the calculation uses the current count and speed for the whole time since the last booking.
 */
#include "server/rules/trays.h"

#include <algorithm>
#include <cmath>

#include "server/rules/cafe_effects.h"
#include "server/rules/deliveries.h"
#include "server/rules/dishes.h"
#include "server/rules/guests.h"
#include "server/rules/missions.h"
#include "server/rules/wealth.h"
#include "wire/rules/dishes.h"
#include "wire/rules/trays.h"
#include "wire/symbols.h"
#include "wire/values.h"

namespace server {
namespace {

using wire::FurnitureCategory;
using wire::values::TrayService;

// A sold-out or cleared tray keeps its row with a count of 0, so the existence of a row says
// nothing.
bool IsFull(const wire::UserTrayService& tray) {
  return tray._num > 0;
}

float SecondsPerUnit(const wire::Dish& dish, int32_t tables_with_chair) {
  return wire::rules::SecondsPerUnit(dish._tray_services_time, 0, tables_with_chair);
}

int32_t UnitsGone(const Player& player, const wire::UserTrayService& tray, const wire::Dish& dish,
                  int32_t tables_with_chair) {
  return wire::rules::Tray{.count = tray._num,
                           .per_unit = dish._tray_services_num,
                           .seconds_per_unit = SecondsPerUnit(dish, tables_with_chair),
                           .end = tray._tray_services_end_time}
      .UnitsGone(player.now);
}

}  // namespace

int32_t DishesLeft(const Player& player, const wire::UserTrayService& tray) {
  const wire::Dish* dish = player.tables.dishes.Find(tray._dish_id);
  if (!dish || !IsFull(tray)) return 0;
  const int32_t gone = UnitsGone(player, tray, *dish, TablesWithChair(player));
  // With 10 dishes, 3 per unit and 4 units gone, 10 - 12 is raised to 0: the last unit may be a
  // partial one. A unit size below 1 counts as 1, as in ServeGuests.
  return std::max(tray._num - gone * std::max(dish->_tray_services_num, 1), 0);
}

// Counts enabled pieces of the category Table; a piece whose furniture isn't in the tables is left
// out.
int32_t TablesWithChair(const Player& player) {
  const auto tables = player.placed.Where([&](const wire::UserCafeFurniture& piece) {
    const wire::Furniture* kind = player.tables.furniture.Find(piece._furniture_id);
    return piece._enabled_flag && kind && kind->_category == FurnitureCategory::Table;
  });
  return static_cast<int32_t>(tables.size());
}

void ServeGuests(Player& player) {
  const auto trays = player.trays.Where(IsFull);
  if (trays.empty()) return;
  const int32_t tables = TablesWithChair(player);
  for (const wire::UserTrayService* tray : trays) {
    const wire::Dish* dish = player.tables.dishes.Find(tray->_dish_id);
    if (!dish) continue;
    const int32_t units = UnitsGone(player, *tray, *dish, tables);
    // Less than a unit has been eaten. The tray stays as it is, so the time that has passed still
    // counts at the next call.
    if (units == 0) continue;
    // The last unit may be partial: 4 units of 3 from a tray of 10 make 10, not 12. Only the count
    // is lowered; the end time stays, so the next call goes on from the rest.
    const int32_t eaten = std::min(units * std::max(dish->_tray_services_num, 1), tray->_num);
    player.trays.Change(*tray)._num -= eaten;
    Did(player, Deed::Serve, dish->_id, eaten);
    // The grade at the time of booking sets the price, not the one when the tray was filled.
    const int32_t price = wire::rules::PriceAtGrade(dish->_price, GradeOf(player, dish->_id));
    const int64_t coins = int64_t{eaten} * wire::rules::TrayCoin(price, EffectsOf(player).coins);
    EarnCoins(player, coins);
    AttractGuests(player, coins);
    // Exp goes by units, not dishes: the 4 units above earn four times the constant, though the
    // last was partial.
    EarnExp(player, int64_t{units} * TrayService::NormalCustomerGetExp);
    EarnEventPoints(player, *dish, eaten);
  }
}

void FillTray(Player& player, wire::Id<wire::UserCafeFurniture> counter, wire::Id<wire::Dish> dish_id,
              int32_t count) {
  const wire::Furniture* kind = player.tables.furniture.Find(player.placed.Get(counter)._furniture_id);
  const wire::Dish* dish = player.tables.dishes.Find(dish_id);
  RefuseIf(!kind || kind->_category != FurnitureCategory::CateringTable || !dish || count < 1,
           ResponseCode::BaseInvalidRequestParam);

  const wire::UserTrayService* old =
      player.trays.Find(&wire::UserTrayService::_user_cafe_furniture_id, counter);
  const bool empty = !old || !IsFull(*old);
  const int32_t there = empty ? 0 : old->_num;
  // The limit minus `count` can't overflow, as `count` is at least 1 here; `there` plus a huge
  // `count` could.
  RefuseIf((!empty && old->_dish_id != dish_id) || there > TrayService::OneStockLimit - count,
           ResponseCode::TrayServiceExpireStoveNum);

  wire::UserTrayService& tray =
      old ? player.trays.Change(*old) : player.trays.Add({._user_cafe_furniture_id = counter});
  if (empty) {
    tray._dish_id = dish_id;
    tray._num = 0;
    tray._tray_services_start_time = tray._tray_services_end_time = player.now;
  }
  tray._num += count;
  const float seconds = SecondsPerUnit(*dish, TablesWithChair(player));
  // Adding 6 dishes to 4 takes the time for 10 less the time for 4. `there` was copied before the
  // count rose, since `old` and `tray` may be the same row.
  const base::Duration longer = wire::rules::TrayTime(tray._num, dish->_tray_services_num, seconds) -
                                wire::rules::TrayTime(there, dish->_tray_services_num, seconds);
  // If the old end has passed, the time runs from now; otherwise part of the new dishes would
  // count as eaten at once.
  tray._tray_services_end_time = std::max(tray._tray_services_end_time, player.now) + longer;
}

void ClearTray(Player& player, wire::Id<wire::UserCafeFurniture> counter) {
  const auto* tray = player.trays.Find(&wire::UserTrayService::_user_cafe_furniture_id, counter);
  // The dish and the times stay in the row; FillTray sets them anew when it finds the tray empty.
  // Nothing goes back to the stock here.
  if (tray && IsFull(*tray)) player.trays.Change(*tray)._num = 0;
}

void RetimeTrays(Player& player, int32_t tables_with_chair_before) {
  const int32_t tables = TablesWithChair(player);
  if (tables == tables_with_chair_before) return;
  for (const wire::UserTrayService* tray : player.trays.Where(IsFull)) {
    const wire::Dish* dish = player.tables.dishes.Find(tray->_dish_id);
    const float before = dish ? SecondsPerUnit(*dish, tables_with_chair_before) : 0;
    // An unknown dish has 0 for `before` and is skipped too, which also keeps the division below
    // from dividing by zero. A tray whose end has passed has no time left to stretch.
    if (before <= 0 || tray->_tray_services_end_time <= player.now) continue;
    const double rest = (tray->_tray_services_end_time - player.now).TotalSeconds();
    // If a unit took 60 seconds and now takes 45, the factor is 0.75, and 101 remaining seconds
    // become 75.75, rounded up to 76.
    const double change = SecondsPerUnit(*dish, tables) / before;
    player.trays.Change(*tray)._tray_services_end_time =
        player.now + base::Duration::WholeSeconds(static_cast<int64_t>(std::ceil(rest * change)));
  }
}

}  // namespace server
