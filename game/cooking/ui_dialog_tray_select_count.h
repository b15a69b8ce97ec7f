#pragma once
// How many dishes go on a counter.

#include "engine/ui/slider.h"
#include "game/uikit/dialogs/ui_dialog.h"

namespace game {

// From 1 to `max_count`; 0 if the player would rather not. In the tutorial it is all of them.
class UIDialogTraySelectCount : public Question<int, UIDialogView> {
 public:
  static constexpr std::string_view kLayout = "cooking/DialogTraySelectCount";
  static void Describe(Description& d);
  void Show(std::string text, int max_count);

  void OnChangeValue();
  void OnUpClick() { Step(1); }
  void OnDownClick() { Step(-1); }
  void OnClickOk() { Answer(Count()); }
  void OnClickCancel() { Answer(0); }

 private:
  int Count() const { return static_cast<int>(Slider_->value()); }
  void Step(int by);

  Ref<Slider> Slider_;
  Ref<Label> LabelSliderCount_;
  std::vector<Ref<Sprite>> Images_;  // of what changes the number
};

}  // namespace game
