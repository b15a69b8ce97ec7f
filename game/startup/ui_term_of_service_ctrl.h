#pragma once
// The terms of service, which a player accepts once.

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Leads to their page and stays until the server knows that the player agrees.
class UITermOfServiceCtrl : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // `didAgree` runs when the window has gone.
  static void Open(std::function<void()> didAgree);

  void OnToSClick();
  void OnAgreeClick();

 private:
  std::function<void()> didAgree_;
};

}  // namespace game
