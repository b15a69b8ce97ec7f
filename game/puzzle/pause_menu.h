#pragma once
// The menu of a paused game.

#include <string_view>

#include "engine/ui/slider.h"
#include "game/names.h"

namespace game {

class PauseMenu : public Component {
 public:
  static constexpr std::string_view kLayout = "puzzle/PauseMenu";
  // Slides in, waits for the player, slides out and destroys itself. True if the player gives up the game;
  // the last button that was pressed counts.
  RoutineOf<bool> Ask();

  HANDLER(OnBgmVolumeChanged, float percent);
  HANDLER(OnSeVolumeChanged, float percent);
  HANDLER(OnVoiceVolumeChanged, float percent);
  HANDLER(OnRestart) { Answer(false); }
  HANDLER(OnEnd) { Answer(true); }

 private:
  Routine Slide(bool is_in);
  void Answer(bool is_given_up);

  FIELDS(Ref<Slider>, SliderBgm_, SliderSe_, SliderVoice_);
  FIELDS(Ref<Object>, TextureBackBlack_, ObjectPauseMainView_);
  bool is_open_ = false, is_answered_ = false, is_given_up_ = false;
};

}  // namespace game
