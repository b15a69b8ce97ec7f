#pragma once
// Too few jewels.

#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

// Says how many jewels are missing.
class UIDialog_GotoShop : public UIDialog_Yes {
 public:
  static void Describe(Description& d);
  // `dearthCount` is what the player lacks; `didClose` runs when the dialog is closed, `didShopClose` when
  // the shop that was opened from it is.
  static UIDialog_GotoShop& Open(int dearthCount, std::function<void()> didClose,
                                 std::function<void()> didShopClose);

  std::function<void()> DidShopClose;

  void OnClickShop();
};

}  // namespace game
