#pragma once
// What a café level brings.

#include <string>
#include <vector>

#include "state/puzzle/puzzle_stage_master_data.h"
#include "wire/id.h"

namespace wire {
struct Adventure;
struct Dish;
}  // namespace wire

namespace state {

struct UILevelUpModel {
  explicit UILevelUpModel(int level);

  // Places to gather that are on the map from now on.
  std::vector<PuzzleStageMasterData> new_places;
  // What there may be more of. By how much is 0 for what isn't counted.
  struct Limit {
    std::string text;
    int more = 0;
  };
  std::vector<Limit> new_limits;
  bool HasLog() const { return !new_places.empty() || !new_limits.empty(); }

  // Dishes that can be cooked from now on.
  std::vector<const wire::Dish*> new_dishes;
  // The level's story; 0 without.
  wire::Id<wire::Adventure> adventure_id;
  // How many more guests may come at the same time.
  int takeout_customers = 0;
  int special_customers = 0;
};

}  // namespace state
