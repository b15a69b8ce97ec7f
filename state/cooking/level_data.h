#pragma once
// The grade of a dish.

#include <cstdint>
#include <string_view>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {

// A level with experience, against a table that says at [n] how much leads from level n to the next.
class LevelData {
 public:
  LevelData(int level, uint64_t exp, std::vector<uint64_t> exp_table)
      : level(level), exp(exp), exp_table(std::move(exp_table)) {}

  int level;
  uint64_t exp;  // within the level
  std::vector<uint64_t> exp_table;

  bool IsMaxLevel() const { return level + 1 >= static_cast<int>(exp_table.size()); }
  // How much of the level is done, from 0 to 1, and as 0 to 99; 0 at the highest.
  float Progress() const;
  int PercentInt() const;
  // True if it rose, by one level at most; the rest counts for the next.
  bool GainExp(uint64_t value);
};

// How well the player cooks one dish: none, bronze, silver or gold, wire::SymbolDefine::Grade. The experience
// is the number of such dishes that he has made.
class DishGrade : public LevelData {
 public:
  DishGrade(wire::Id<wire::Dish> dish_id, int level, uint64_t made);

  // Dishes still to make for the next grade.
  uint64_t RequireExp() const { return exp_table[level] - exp; }
  // The crown of the grade.
  std::string_view SpriteName() const;
};

}  // namespace state
