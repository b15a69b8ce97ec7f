#include "state/puzzle/puzzle_gimmick_target.h"

#include <span>

#include "state/common/random.h"
#include "state/puzzle/puzzle_gimmick_base.h"

namespace state {
namespace {

// Picks a group by these percentages, or the next one that isn't empty, and returns a random piece of it.
Piece Draw(std::span<Pieces> groups, std::span<const int> percent) {
  size_t group = 0;
  for (int lot = static_cast<int>(TheRandom().Below(101)); lot > percent[group]; ++group)
    lot -= percent[group];
  for (; group < groups.size(); ++group) {
    Pieces& foods = groups[group];
    std::erase_if(foods, [](const Piece& food) { return static_cast<bool>(food->gimmick); });
    if (!foods.empty()) return foods[TheRandom().Below(foods.size())];
  }
  return nullptr;
}

}  // namespace

Piece DrawFireTarget(const Puzzle& puzzle) {
  constexpr int kPercent[] = {60, 30, 10};
  Pieces groups[] = {puzzle.GetBombs(), puzzle.GetLargeFoods(), puzzle.GetSmallFoods()};
  return Draw(groups, kPercent);
}

Piece DrawFoodBombTarget(const Puzzle& puzzle) {
  constexpr int kPercent[] = {10, 90};
  Pieces groups[] = {puzzle.GetLargeFoods(), puzzle.GetSmallFoods()};
  return Draw(groups, kPercent);
}

}  // namespace state
