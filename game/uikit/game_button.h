#pragma once
// The button of every screen.

#include <string>
#include <vector>

#include "engine/ui/button.h"
#include "game/sound/short_sounds.h"

namespace game {

// A button with a tap sound. Ignores a second tap shortly after the first, and all taps while a tutorial, a
// request or a moving window disables the game's buttons. <button> creates it.
class GameButton : public Button {
 public:
  static void Describe(Description& d);

  // Fires after a press of more than a second. Without listeners, such a press counts as a click.
  Event<> on_long_press;

  // The buttons with back="yes", newest last. The phone's back key presses the newest visible one; see
  // BackKey.
  static inline std::vector<Ref<GameButton>> back_key_buttons;
  // Clicks the button, as a finger would: does nothing while taps are ignored.
  void Tap() { OnClick(); }

  void OnLayout() override;
  void OnStart() override;
  void OnFrame(float delta) override;

 protected:
  void OnClick() override;
  void OnPress(bool is_pressed) override;

 private:
  // Whether taps are ignored now.
  bool IsHeldBack() const;

  std::string Sound_ = "Puzzle/pause.wav";  // folder/file, or "none"
  ShortSound tap_;
  float tap_block_time_ = 0.2f;     // seconds after a tap in which others are ignored
  float blocked_ = 0;               // seconds until taps work again
  float press_time_ = 0;            // seconds since a finger came down
  bool is_pressed_ = false;         // and the press hasn't counted as a long one yet
  bool is_for_back_key_ = false;    // back="yes"
  bool works_in_tutorial_ = false;  // tutorial="yes"
  bool works_always_ = false;       // always="yes"
};

}  // namespace game
