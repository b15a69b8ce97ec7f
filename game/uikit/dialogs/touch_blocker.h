#pragma once
// Invisible sheets over the whole screen.

#include "engine/object/component.h"
#include "game/uikit/input_manager.h"

namespace game {

// Swallows all touches and keeps the game's buttons still for as long as it lives: in a routine, or as a
// member of what the player shall see to its end.
class TouchBlocker {
 public:
  // `did_tap`, which may be empty, runs with each tap on it.
  explicit TouchBlocker(std::function<void()> did_tap = {});
  ~TouchBlocker();
  TouchBlocker(const TouchBlocker&) = delete;
  TouchBlocker& operator=(const TouchBlocker&) = delete;

 private:
  const ButtonsHeld held_;
  Ref<Object> sheet_;
};

// The player has tapped anywhere; meanwhile nothing else hears of touches.
Outcome TappedAnywhere();

}  // namespace game
