#pragma once
// What a café level brings.

#include <string>
#include <vector>

namespace wire {
struct Dish;
}

namespace game {

struct UILevelUpModel {
  explicit UILevelUpModel(int level);

  // One line of what is possible from now on.
  struct ReleaseElement {
    std::string text;
    int count = 0;            // by how much a limit has risen; 0 for what isn't counted
    bool is_special = false;  // drawn in red
  };
  std::vector<ReleaseElement> level_up_element_list;
  // Dishes that can be cooked from now on.
  std::vector<const wire::Dish*> new_dish_data_list;
  // The level's story; 0 without.
  uint64_t adventure_id = 0;
  // How many more guests may come at the same time.
  int takeout_customers = 0;
  int special_customers = 0;
};

}  // namespace game
