#pragma once
// The menu of a paused game.

#include "engine/ui/slider.h"
#include "state/names.h"

namespace game {

class UIPuzzlePauseView : public Component {
 public:
  static constexpr std::string_view kLayout = "puzzle/PuzzlePause";
  static void Describe(Description& d);

  // Slides in, waits for the player, and slides out. `did_end` then hears whether the game is given up; the
  // last button before that counts.
  void Init(std::function<void(bool)> did_end);

  void OnBgmVolumeChanged(float percent);
  void OnSeVolumeChanged(float percent);
  void OnVoiceVolumeChanged(float percent);
  void OnRestart();
  void OnEnd();

 private:
  void Slide(bool in, std::function<void()> did_end);
  void Close(bool is_given_up);

  Ref<Slider> SliderBgm_, SliderSe_, SliderVoice_;
  Ref<Object> TextureBackBlack_, ObjectPauseMainView_;
  std::function<void(bool)> did_end_;
  bool opened_ = false, closing_ = false, is_given_up_ = false;
};

}  // namespace game
