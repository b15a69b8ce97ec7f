#pragma once
// The menu of a paused game.

#include "engine/ui/slider.h"
#include "game/names.h"

namespace game {

class UIPuzzlePauseView : public Component {
 public:
  static constexpr std::string_view kLayout = "puzzle/PuzzlePause";
  // Slides in, waits for the player, and slides out. `answer` then hears whether the game is given up; the
  // last button before that counts.
  void Init(std::function<void(bool is_given_up)> answer);

  HANDLER(OnBgmVolumeChanged, float percent);
  HANDLER(OnSeVolumeChanged, float percent);
  HANDLER(OnVoiceVolumeChanged, float percent);
  HANDLER(OnRestart);
  HANDLER(OnEnd);

 private:
  void Slide(bool in, std::function<void()> when_there);
  void Close(bool is_given_up);

  FIELDS(Ref<Slider>, SliderBgm_, SliderSe_, SliderVoice_);
  FIELDS(Ref<Object>, TextureBackBlack_, ObjectPauseMainView_);
  std::function<void(bool)> answer_;
  bool opened_ = false, closing_ = false, is_given_up_ = false;
};

}  // namespace game
