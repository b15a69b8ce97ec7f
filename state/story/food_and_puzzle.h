#pragma once
// The tutorial of the first puzzle.

#include <functional>

#include "state/story/tutorial_manager.h"

namespace game {

// The stage select clears the tutorial's stopper when the map has moved to a field, when a stage's window has
// opened, and when the game really begins to load: not before the question for hearts is answered.
class FoodAndPuzzle : public StepBase {
 public:
  // Until the first game is set up. It waits then: who clears this leaves in `EventPuzzleStart` what starts
  // it.
  bool IsNotStartPuzzle = true;
  std::function<void()> EventPuzzleStart;
  // Until the game is over with all its bonuses; the step sets it again, and waits until the result's last
  // picture stands and clears it once more.
  bool IsNotFinishPuzzle = true;
};

}  // namespace game
