#pragma once
// The screen of the title.

#include <string_view>
#include <vector>

#include "engine/draw/label.h"
#include "engine/ui/touch_area.h"
#include "game/frame/scene_fade_manager.h"

namespace game {

class TitleView : public Component {
 public:
  static void Describe(Description& d);

  // Shows the notice and then the title, each out of the black.
  Routine ShowOpening();
  // Cuts the notice short.
  void SkipNotice();
  bool IsOpen() const { return isOpen_; }

  // The number by which friends find the player, and the game's version.
  void SetShowUserID(std::string_view token);
  SceneFadeManager& curtain() const { return *fadeManager_; }

 private:
  void SetEnableButtons(bool on);

  Ref<Object> LogoObject_, HeadsUpObject_, ObjBtnGameStart_;
  Ref<TouchArea> TapPanel_;
  std::vector<Ref<TouchArea>> Buttons_;
  Ref<Label> LabelVersion_, LabelId_;

  Ref<SceneFadeManager> fadeManager_;
  double noticeEnd_ = 0;
  float fadeTime_ = 1;  // seconds
  bool isOpen_ = false;
};

}  // namespace game
