#pragma once
// Too few gems.

#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

// Says how many gems are missing.
class UIDialogGoToShop : public UIDialogYes {
 public:
  static void Describe(Description& d);
  // `dearth_count` is what the player lacks; `did_close` runs when the dialog is closed, `did_shop_close`
  // when the shop that was opened from it is.
  static UIDialogGoToShop& Open(int dearth_count, std::function<void()> did_close,
                                std::function<void()> did_shop_close);

  std::function<void()> did_shop_close;

  void OnClickShop();
};

}  // namespace game
