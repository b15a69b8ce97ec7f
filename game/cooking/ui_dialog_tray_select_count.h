#pragma once
// How many dishes go on a counter.

#include "engine/ui/slider.h"
#include "game/uikit/ui_dialog.h"

namespace game {

class UIDialog_TraySelectCount : public UIDialog {
 public:
  static void Describe(Description& d);
  // Lets the player choose from 1 to `maxCount`. `didChoose` runs once the window has gone, with 0 if he
  // would rather not. In the tutorial it is all of them.
  static void Open(std::string_view text, int maxCount, std::function<void(int)> didChoose);

  void OnChangeValue();
  void OnUpClick() { Step(1); }
  void OnDownClick() { Step(-1); }
  void OnClickOk() { Choose(Count()); }
  void OnClickCancel() { Choose(0); }
  void OnDestroy() override;

 private:
  int Count() const { return static_cast<int>(slider_->value()); }
  void Step(int by);
  void Choose(int count);

  Ref<Slider> slider_;
  Ref<Label> LblSliderCount_;
  std::vector<Ref<Sprite>> Images_;  // of what changes the number
  std::function<void(int)> did_choose_;
};

}  // namespace game
