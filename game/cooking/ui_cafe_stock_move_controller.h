#pragma once
// Where a dish of the stock goes.

#include "engine/draw/label.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class DishData;

// A window inside the stock's, hidden until a dish is tapped.
class UICafeStockMoveController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);

  // One of the two runs once the window has gone; none if the player closes it.
  void Open(const DishData& dish, std::function<void()> did_click_serve,
            std::function<void()> did_click_donation);

  void OnClickServe() { Leave(did_click_serve_); }
  void OnClickPresent() { Leave(did_click_donation_); }
  void OnClickClose() { Leave(nullptr); }

 private:
  void Leave(std::function<void()> then);

  Ref<Label> LabelName_;
  std::function<void()> did_click_serve_, did_click_donation_;
};

}  // namespace game
