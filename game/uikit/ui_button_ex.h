#pragma once
// The button of every screen.

#include "engine/ui/button.h"
#include "game/sound/audio_manager.h"

namespace game {

// A button with a tap sound that can't be tapped twice by accident, and that keeps still while a tutorial, a
// request or a moving window holds the game's buttons. It is what <button> makes.
class UIButtonEx : public Button {
 public:
  static void Describe(Description& d);

  // Held for more than a second. A button without listeners for it clicks when it is let go after that.
  Event<> on_long_press;

  // The buttons with back="yes", the newest last. The phone's back key presses that one: AndroidInputManager.
  static inline std::vector<Ref<UIButtonEx>> back_key_buttons;
  // A click as by a finger: it does nothing while the button has to keep still.
  void Tap() { OnClick(); }

  void OnLayout() override;
  void OnStart() override;
  void OnFrame(float delta) override;

 protected:
  void OnClick() override;
  void OnPress(bool is_pressed) override;

 private:
  // It has to keep still.
  bool IsHeldBack() const;

  std::string Sound_ = "Puzzle/pause.wav";  // folder/file, or "none"
  ShortSound tap_;
  float tap_block_time_ = 0.2f;     // seconds after a tap in which no other counts
  float blocked_ = 0;               // seconds left of them
  float press_time_ = 0;            // seconds since a finger came down
  bool is_pressed_ = false;         // by a finger whose long press is still to come
  bool is_for_back_key_ = false;    // back="yes"
  bool works_in_tutorial_ = false;  // tutorial="yes"
  bool works_always_ = false;       // always="yes"
};

}  // namespace game
