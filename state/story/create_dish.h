#pragma once
// The step of the first tutorial in which the player cooks.

#include <cstdint>

#include "state/story/tutorial_manager.h"

namespace state {

// The player cooks one dish, finishes it at once and puts it on the counter. The screens on the way do that
// without the server, which gives everything out at the end of the tutorial.
class CreateDish : public StepBase {
 public:
  // The only dish on the recipe list meanwhile.
  static constexpr uint64_t kDishId = 1001;
  // What it brings: the coins of all its pieces, and experience.
  static int64_t DishValue();
  static constexpr int kExp = 5;

  bool is_wait_cooking = true;  // until the player has finished the cooking
  bool is_no_customer = true;   // nobody comes into the café
};

}  // namespace state
