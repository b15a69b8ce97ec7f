#pragma once
// Invisible sheets over the whole screen.

#include <functional>

#include "engine/object/component.h"
#include "game/uikit/all_buttons.h"

namespace game {

// Blocks all touches and disables the game's buttons while it exists: in a routine, or as a member of
// something that the player must see to the end.
class TouchBlocker {
 public:
  // `did_tap`, which may be empty, is called for each tap on it.
  explicit TouchBlocker(std::function<void()> did_tap = {});
  ~TouchBlocker();
  TouchBlocker(const TouchBlocker&) = delete;
  TouchBlocker& operator=(const TouchBlocker&) = delete;

 private:
  const ButtonsHeld held_;
  Ref<Object> sheet_;
};

// Waits until the player taps anywhere. Nothing else gets touches meanwhile.
Outcome TappedAnywhere();

}  // namespace game
