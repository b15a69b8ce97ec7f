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
    int count = 0;           // by how much a limit has risen; 0 for what isn't counted
    bool isSpecial = false;  // drawn in red
  };
  std::vector<ReleaseElement> LevelUpElementList;
  // Dishes that can be cooked from now on.
  std::vector<const wire::Dish*> NewCuisineDataList;
  // The level's story; 0 without.
  uint64_t AdventureId = 0;
  // How many more guests may come at the same time.
  int TakeoutCustomers = 0;
  int SpecialCustomers = 0;
};

}  // namespace game
