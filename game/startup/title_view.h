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
  bool IsOpen() const { return is_open_; }

  // The number by which friends find the player, and the game's version.
  void SetShowUserId(std::string_view token);
  SceneFadeManager& curtain() const { return *fade_manager_; }

 private:
  void SetEnableButtons(bool on);

  Ref<Object> LogoObject_, HeadsUpObject_, ObjectButtonGameStart_;
  Ref<TouchArea> TapPanel_;
  std::vector<Ref<TouchArea>> Buttons_;
  Ref<Label> LabelVersion_, LabelId_;

  Ref<SceneFadeManager> fade_manager_;
  double notice_end_ = 0;
  float fade_time_ = 1;  // seconds
  bool is_open_ = false;
};

}  // namespace game
