/*
 * Keeps the stock within two limits, the number of one dish and the number of different dishes,
 * and derives a grade from how many of a dish were ever cooked. PractiseDish compares the grade
 * before and after its change for the missions; it doesn't put the dishes into the stock.
 */
#include "server/rules/dishes.h"

#include <algorithm>

#include "server/rules/missions.h"
#include "wire/rules/dishes.h"
#include "wire/values.h"

namespace server {

using wire::rules::kMostOfOneDish;
int32_t RoomForDish(const Player& player, wire::Id<wire::Dish> dish) {
  const wire::UserDish* row = player.dishes.Find(&wire::UserDish::_dish_id, dish);
  // A dish in stock already has its place, so it can be topped up even if all places are taken.
  // Rows with a count of 0 take no place.
  if (row && row->_num > 0) return std::max(0, kMostOfOneDish - row->_num);
  const auto kinds = player.dishes.Where([](const wire::UserDish& other) { return other._num > 0; });
  const int32_t capacity = wire::values::Dish::DefaultStockNum + player.user->_add_dish_stock_num;
  return static_cast<int32_t>(kinds.size()) < capacity ? kMostOfOneDish : 0;
}

bool StockDish(Player& player, wire::Id<wire::Dish> dish, int32_t count) {
  if (RoomForDish(player, dish) < count) return false;
  wire::UserDish& stock = player.dishes.GetOrAdd(&wire::UserDish::_dish_id, dish);
  stock._num += count;
  stock._last_get_time = player.now;
  return true;
}

void TakeDish(Player& player, wire::Id<wire::Dish> dish, int32_t count) {
  const wire::UserDish* row = player.dishes.Find(&wire::UserDish::_dish_id, dish);
  // A count below 1 is refused because subtracting a negative one would add dishes.
  RefuseIf(!row || count < 1 || row->_num < count, ResponseCode::BaseNotEnoughDish);
  player.dishes.Change(*row)._num -= count;
}

int32_t GradeOf(const Player& player, wire::Id<wire::Dish> dish) {
  const wire::UserGrade* practice = player.grades.Find(&wire::UserGrade::_dish_id, dish);
  const wire::Grade* grade = practice ? player.tables.grades.Find(practice->_grade_id) : nullptr;
  return grade ? grade->_grade_type : 0;
}

const wire::UserGrade& PractiseDish(Player& player, wire::Id<wire::Dish> dish, int32_t made) {
  const int32_t before = GradeOf(player, dish);
  wire::UserGrade& row = player.grades.GetOrAdd(&wire::UserGrade::_dish_id, dish);
  row._create_num += made;
  // `_next_grade_up_num` counts all dishes since the first one.
  for (const wire::Grade* grade : player.tables.grades.Where(&wire::Grade::_dish_id, dish)) {
    // Stops at the first grade whose goal isn't reached, or that has none (0), so the rows must
    // come in rising order. With goals of 10, 30 and 0, both 10 and 12 dishes give the second
    // grade.
    if (grade->_next_grade_up_num != 0 && row._create_num >= grade->_next_grade_up_num) continue;
    if (row._grade_id != grade->_id) row._last_get_time = player.now;
    row._grade_id = grade->_id;
    break;
  }
  Did(player, Deed::Cook, dish);
  const int32_t now = GradeOf(player, dish);
  Did(player, Deed::RaiseGrade, dish, now - before, now);
  return row;
}

}  // namespace server
