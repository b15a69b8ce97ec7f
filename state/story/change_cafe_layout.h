#pragma once
// The step of the first tutorial in which the player gives the café its chair.

#include <cstdint>
#include <functional>

#include "state/cafe/point.h"
#include "state/story/tutorial_manager.h"

namespace state {

// The player opens the layout edit, chooses a tab, drags the chair to the green square and saves. The edit
// clears the tutorial's stopper when it has opened, when a tab is chosen and when a piece is being dragged.
class ChangeCafeLayout : public StepBase {
 public:
  // The kind of chair to place; 0 if a new café has none.
  static uint64_t TargetChairId();
  // Where it belongs.
  static constexpr Point kSquare{2, 2};

  // The step waits for the chair on its square. The café clears this when it has been let go there.
  bool is_furniture_wait_place = false;

  // Shows the green square under the place for the chair, and takes it away. The list of furniture sets both
  // when it opens.
  std::function<void()> how_to_furniture_highlight;
  std::function<void()> how_to_furniture_highlight_off;
};

}  // namespace state
