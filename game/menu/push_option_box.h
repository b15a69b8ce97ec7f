#pragma once
// The switches of the options.

#include "engine/draw/label.h"
#include "game/uikit/ui_button_ex.h"
#include "state/player/option_local_data_manager.h"

namespace game {

// Whether the player wants one kind of notice.
class PushOptionBox : public Component {
 public:
  static void Describe(Description& d);
  void OnClickButtonOnOff();
  void OnStart() override;

 private:
  state::OptionDefine::OptionsNotice NoticeType_{};
  Ref<Sprite> ButtonSprite_;
};

// The hours in which no notice comes, with arrows to set them.
class PushTimeBox : public Component {
 public:
  static void Describe(Description& d);
  void OnClickButtonOnOff();
  // Turns one of the four numbers on or back; it goes round.
  void OnClickArrow(int number, int step);
  void OnStart() override;

 private:
  void Show(bool is_on);
  void ShowTimes();

  std::array<int, 4> times_{};           // hour and minute of the start, and of the end
  std::vector<Ref<Label>> TimeLabels_;   // of the same
  std::vector<Ref<Sprite>> LitSprites_;  // while there are quiet hours
  std::vector<Ref<TouchArea>> Arrows_;
};

}  // namespace game
