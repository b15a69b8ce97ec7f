#pragma once
// The grade of a dish.

#include <cstdint>
#include <string_view>
#include <utility>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Dish;
}

namespace state {

// A level with exp. exp_table[n] is the exp needed to get from level n to the next.
class Level {
 public:
  Level(int level, uint64_t exp, std::vector<uint64_t> exp_table)
      : level(level), exp(exp), exp_table(std::move(exp_table)) {}

  int level;
  uint64_t exp;  // within the level
  std::vector<uint64_t> exp_table;

  bool IsMaxLevel() const { return level + 1 >= static_cast<int>(exp_table.size()); }
  // The progress to the next level, from 0 to 1 and from 0 to 99; 0 at the highest level.
  float Progress() const;
  int PercentInt() const;
  // True if the level rose. It rises by one at most; the rest counts for the next level.
  bool GainExp(uint64_t value);
};

// How well the player cooks one dish: none, bronze, silver or gold, wire::Medal. The exp is the number of
// these dishes that the player has made.
class DishGrade : public Level {
 public:
  DishGrade(wire::Id<wire::Dish> dish_id, int level, uint64_t made);

  // Dishes still to make for the next grade.
  uint64_t RequireExp() const { return exp_table[level] - exp; }
  // The sprite of the grade's crown.
  std::string_view SpriteName() const;
};

}  // namespace state
