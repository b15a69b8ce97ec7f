/*
 * Turns the dishes made into grades, against a table read from the master data when a
 * CookSkillLevelData is built. GainExp moves Exp and Level forward, and Progress, PercentInt and
 * SpriteName derive what is displayed from them.
 */
#include "state/cooking/level_data.h"

#include <algorithm>
#include <array>

#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

// Dishes to make at each grade before it rises.
std::vector<uint64_t> GradeTable(uint64_t cuisineId) {
  std::vector<uint64_t> table;
  if (cuisineId == 0) return table;
  auto grades = master::All(&wire::Grade::_dish_id, cuisineId);
  // GainExp and Progress use the level as index into this table, so its order must be that of the
  // grades.
  std::ranges::stable_sort(grades, {}, &wire::Grade::_grade_type);
  for (const auto* grade : grades) table.push_back(grade->_next_grade_up_num);
  return table;
}

}  // namespace

float LevelData::Progress() const {
  if (IsMaxLv()) return 0;
  // Divides as floating point; whole numbers would give 0 until the level is full.
  return static_cast<float>(static_cast<double>(Exp) / static_cast<double>(ExpTable[Level]));
}

int LevelData::PercentInt() const {
  // Cuts off the fraction: 3 of 8 is 0.375 and gives 37. The cap holds even if Exp has reached the
  // level's need.
  return std::min(static_cast<int>(Progress() * 100), 99);
}

bool LevelData::GainExp(uint64_t value) {
  if (IsMaxLv()) return false;
  Exp += value;
  if (Exp < ExpTable[Level]) return false;
  // Exp has reached the need here, so the unsigned subtraction can't wrap. With 8 of 10 and a gain
  // of 5, Exp becomes 13, then 3, one level up.
  Exp -= ExpTable[Level];
  ++Level;
  return true;
}

CookSkillLevelData::CookSkillLevelData(uint64_t cuisineId, int level, uint64_t exp, bool levelUp)
    : LevelData(level, exp, GradeTable(cuisineId)), LevelUp(levelUp) {}

std::string_view CookSkillLevelData::SpriteName() const {
  constexpr std::array<std::string_view, 4> kCrowns = {"Icon_BigBlueSkill", "Icon_BigBronzSkill",
                                                       "Icon_BigSilverSkill", "Icon_BigGoldSkill"};
  // A level outside 0 to 3 has no crown and gives an empty name.
  return Level >= 0 && Level < 4 ? kCrowns[Level] : "";
}

}  // namespace game
