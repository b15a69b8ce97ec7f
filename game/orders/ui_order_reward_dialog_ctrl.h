#pragma once
// What a finished step of an order brings.

#include <functional>

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class MultiStepOrderDataBase;

// Shows the rewards of a step, and with the last one those of the whole order. They lie in the present box.
class UIOrderRewardDialogCtrl : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);

  // `step` counts from 0. `didClose` runs when the player has seen them.
  static void Create(const MultiStepOrderDataBase& order, size_t step, std::function<void()> didClose);

  void OnClickYes() { Close(std::move(did_close_)); }

  void OnFrame(float delta) override;

 private:
  Ref<Grid> grid_;
  Ref<Scroll> Scroll_;
  Ref<Object> ObjArrowLeft_, ObjArrowRight_;  // there is more on that side
  Ref<Label> LabelText_;
  std::function<void()> did_close_;
};

}  // namespace game
