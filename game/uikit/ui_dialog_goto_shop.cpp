/*
 * Opens the dialog with a message about what is lacking and stores the functions to call after
 * closing.
 */
#include "game/uikit/ui_dialog_goto_shop.h"

#include <fmt/format.h>

namespace game {

COMPONENT(UIDialog_GotoShop)

UIDialog_GotoShop& UIDialog_GotoShop::Open(int dearthCount, std::function<void()> didClose,
                                           std::function<void()> didShopClose) {
  // A count below 1 leaves the number out, while 3 puts "×3" in front.
  const std::string message =
      dearthCount < 1 ? "が不足しています。" : fmt::format("×{} 不足しています。", dearthCount);
  UIDialog_GotoShop& dialog = OpenLayout<UIDialog_GotoShop>("Common/Dialog_GotoShop", message);
  dialog.DidShopClose = std::move(didShopClose);
  dialog.SetButtonClose(true, std::move(didClose));
  return dialog;
}

}  // namespace game
