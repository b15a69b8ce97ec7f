#include "game/purchase/ui_dialog_go_to_shop.h"

#include <fmt/format.h>

#include "game/purchase/purchase_shop_controller.h"

namespace game {

void UIDialogGoToShop::Describe(Description& d) {
  UIDialogYes::Describe(d);
  d.Handlers<&UIDialogGoToShop::OnClickShop>();
}
COMPONENT(UIDialogGoToShop)

UIDialogGoToShop& UIDialogGoToShop::Open(int dearth_count, std::function<void()> did_close,
                                         std::function<void()> did_shop_close) {
  const std::string message =
      dearth_count < 1 ? "が不足しています。" : fmt::format("が、あと{}こ足りません。", dearth_count);
  UIDialogGoToShop& dialog = OpenLayout<UIDialogGoToShop>("purchase/DialogGoToShop", message);
  dialog.did_shop_close = std::move(did_shop_close);
  dialog.SetButtonClose(true, std::move(did_close));
  return dialog;
}

void UIDialogGoToShop::OnClickShop() {
  Close([did_close = on_close_, did_shop_close = this->did_shop_close] {
    if (did_close) did_close();
    PurchaseShopController::CreateAsync(false, did_shop_close);
  });
}

}  // namespace game
