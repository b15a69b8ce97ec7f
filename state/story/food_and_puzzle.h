#pragma once
// The tutorial of the first puzzle.

#include <functional>

#include "state/story/tutorial_manager.h"

namespace state {

// The stage select clears the tutorial's stopper when the map has moved to a field, when a stage's window has
// opened, and when the game really begins to load: not before the question for hearts is answered.
class FoodAndPuzzle : public StepBase {
 public:
  // Until the first game is set up. It waits then: who clears this leaves in `event_puzzle_start` what starts
  // it.
  bool is_not_start_puzzle = true;
  std::function<void()> event_puzzle_start;
  // Until the game is over with all its bonuses; the step sets it again, and waits until the result's last
  // picture stands and clears it once more.
  bool is_not_finish_puzzle = true;
};

}  // namespace state
