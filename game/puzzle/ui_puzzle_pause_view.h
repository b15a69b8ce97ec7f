#pragma once
// The menu of a paused game.

#include "engine/ui/slider.h"
#include "state/names.h"

namespace game {

class UIPuzzlePauseView : public Component {
 public:
  static constexpr std::string_view kLayout = "UI/PauseView";
  static void Describe(Description& d);

  // Slides in, waits for the player, and slides out. `didEnd` then hears whether the game is given up; the
  // last button before that counts.
  void Init(std::function<void(bool)> didEnd);

  void OnBgmVolumeChanged(float percent);
  void OnSeVolumeChanged(float percent);
  void OnVoiceVolumeChanged(float percent);
  void OnReStart();
  void OnEnd();

 private:
  void Slide(bool in, std::function<void()> didEnd);
  void Close(bool isGivenUp);

  Ref<Slider> SldBgm_, SldSe_, SldVo_;
  Ref<Object> TexBackBlack_, ObjPauseMainView_;
  std::function<void(bool)> didEnd_;
  bool Opened_ = false, closing_ = false, isGivenUp_ = false;
};

}  // namespace game
