#pragma once
// Invisible sheets over the whole screen.

#include "engine/draw/panel.h"
#include "game/uikit/input_manager.h"
#include "state/names.h"

namespace game {

// Swallows all touches and keeps the game's buttons still until it is destroyed.
class TouchBlocker : public Component {
 public:
  static TouchBlocker& Create();
  void Destroy();

 private:
  ButtonsHeld held_;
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
