#pragma once
// The news of a café level.

#include <string>
#include <vector>

#include "state/puzzle/puzzle_stage.h"
#include "wire/id.h"

namespace wire {
struct Adventure;
struct Dish;
}  // namespace wire

namespace state {

struct LevelGains {
  explicit LevelGains(int level);

  // Stages that are on the map from now on.
  std::vector<PuzzleStage> new_places;
  // A limit that has risen. `more` is 0 for texts without a number.
  struct Limit {
    std::string text;
    int more = 0;
  };
  std::vector<Limit> new_limits;
  bool HasPlacesOrLimits() const { return !new_places.empty() || !new_limits.empty(); }

  // Dishes that can be cooked from now on.
  std::vector<const wire::Dish*> new_dishes;
  // 0 if the level has no story.
  wire::Id<wire::Adventure> adventure_id;
  // How many more customers may come at the same time.
  int takeout_customers = 0;
  int special_customers = 0;
};

}  // namespace state
