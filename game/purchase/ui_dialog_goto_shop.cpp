/*
 * A dialog for missing jewels whose shop button closes it and then opens the jewel shop.
 */
#include "game/purchase/ui_dialog_goto_shop.h"

#include <fmt/format.h>

#include "game/purchase/purchase_base.h"

namespace game {

void UIDialog_GotoShop::Describe(Description& d) {
  UIDialog_Yes::Describe(d);
  d.Handlers<&UIDialog_GotoShop::OnClickShop>();
}
COMPONENT(UIDialog_GotoShop)

UIDialog_GotoShop& UIDialog_GotoShop::Open(int dearthCount, std::function<void()> didClose,
                                           std::function<void()> didShopClose) {
  // Below 1 the number is left out; 30 gives "×30 不足しています。".
  const std::string message =
      dearthCount < 1 ? "が不足しています。" : fmt::format("×{} 不足しています。", dearthCount);
  UIDialog_GotoShop& dialog = OpenLayout<UIDialog_GotoShop>("Common/Dialog_GotoShop", message);
  dialog.DidShopClose = std::move(didShopClose);
  dialog.SetButtonClose(true, std::move(didClose));
  return dialog;
}

void UIDialog_GotoShop::OnClickShop() {
  // Both callbacks are copied into the lambda, so it doesn't need the dialog's members once that
  // has closed. `did_close` runs before the shop opens.
  Close([did_close = onClose_, did_shop_close = DidShopClose] {
    if (did_close) did_close();
    PurchaseBase::CreateAsync(false, did_shop_close);
  });
}

}  // namespace game
