#pragma once
// The step of the first tutorial in which the player wins the first friend for the staff.

#include "state/story/tutorial_manager.h"

namespace state {

// The gacha clears the tutorial's stopper when its scene has started, draws with TutorialApi::FirstGacha,
// which also moves the tutorial on, and clears these flags on the way.
class Gacha : public StepBase {
 public:
  bool is_not_play_gacha = true;    // until the draw has come back and its show begins
  bool is_not_watch_first = true;   // until the show has started, or the result is closed
  bool is_not_close_result = true;  // until the player has closed the result
};

}  // namespace state
