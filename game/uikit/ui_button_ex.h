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

  // Taps make no sound.
  bool mute_on = false;

  // The buttons with back="yes", the newest last: AndroidInputManager presses it.
  static inline std::vector<Ref<UIButtonEx>> back_key_buttons;
  // The phone's back key pressed it: a click with all its checks.
  void OnClickViaAndroidBackKey() { OnClick(); }
  void PlaySe() const;

  void OnLayout() override;
  void OnStart() override;
  void OnFrame(float delta) override;

 protected:
  void OnClick() override;
  void OnPress(bool is_pressed) override;

 private:
  bool IsHeldBack() const;

  std::string Sound_ = "Puzzle/pause.wav";  // folder/file, or "none"
  ShortSound tap_;
  float tap_block_time_ = 0.2f;  // seconds
  float blocked_ = 0;            // seconds left
  float press_time_ = 0;
  bool is_push_on_ = false;
  bool link_android_back_key_ = false;
  bool enable_in_tutorial_ = false;
  bool not_invalid_by_manager_ = false;
};

}  // namespace game
