/*
 * Turns the number of dishes made into a grade, with thresholds taken from the master data.
 * DishGrade builds the table for its dish and hands it to Level, which does the arithmetic on exp
 * and level. The last level in the table is the highest, so its own threshold is not used for
 * progress.
 */
#include "state/cooking/dish_grade.h"

#include <algorithm>
#include <array>

#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace state {
namespace {

// How many dishes must be made at each grade before it rises.
std::vector<uint64_t> GradeTable(wire::Id<wire::Dish> dish_id) {
  std::vector<uint64_t> table;
  // An empty table makes level 0 the highest, so Progress gives 0 and GainExp does nothing.
  if (dish_id == 0) return table;
  auto grades = master::Where(&wire::Grade::_dish_id, dish_id);
  // Level uses the position in the table as the level, so the rows must be in order of grade.
  std::ranges::stable_sort(grades, {}, &wire::Grade::_grade_type);
  for (const auto* grade : grades) table.push_back(grade->_next_grade_up_num);
  return table;
}

}  // namespace

float Level::Progress() const {
  // Also keeps level from indexing past the end of exp_table.
  if (IsMaxLevel()) return 0;
  return static_cast<float>(static_cast<double>(exp) / static_cast<double>(exp_table[level]));
}

int Level::PercentInt() const {
  // Cut down, not rounded: 30 of 40 exp gives 75. The cap holds when leftover exp already reaches
  // the next threshold.
  return std::min(static_cast<int>(Progress() * 100), 99);
}

bool Level::GainExp(uint64_t value) {
  if (IsMaxLevel()) return false;
  exp += value;
  if (exp < exp_table[level]) return false;
  // With a table of 10, 20, 30, level 0 and 8 exp, a gain of 5 makes 13, which leaves level 1 with
  // 3 exp.
  exp -= exp_table[level];
  ++level;
  return true;
}

DishGrade::DishGrade(wire::Id<wire::Dish> dish_id, int level, uint64_t made)
    : Level(level, made, GradeTable(dish_id)) {}

std::string_view DishGrade::SpriteName() const {
  constexpr std::array<std::string_view, 4> kCrowns = {"Icon_BigBlueSkill", "Icon_BigBronzeSkill",
                                                       "Icon_BigSilverSkill", "Icon_BigGoldSkill"};
  return level >= 0 && level < 4 ? kCrowns[level] : "";
}

}  // namespace state
