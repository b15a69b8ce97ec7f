#pragma once
// The terms of service, which a player accepts once.

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Leads to their page and stays until the server knows that the player agrees.
class UITermOfServiceController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // `did_agree` runs when the window has gone.
  static void Open(std::function<void()> did_agree);

  void OnTermsClick();
  void OnAgreeClick();

 private:
  std::function<void()> did_agree_;
};

}  // namespace game
