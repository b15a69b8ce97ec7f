#pragma once
// Invisible sheets over the whole screen.

#include "engine/draw/panel.h"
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

// Waits for a tap anywhere, tells of it and goes.
class WaitTouch : public Component {
 public:
  static void Describe(Description& d);
  static WaitTouch& Create();
  // Raises it above what was opened since.
  void Init();
  void OnTouched();

  std::function<void()> event_touch;

 private:
  Ref<Panel> Panel_;
};

}  // namespace game
