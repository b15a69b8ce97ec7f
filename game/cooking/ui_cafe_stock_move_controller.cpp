/*
 * Reuses one window for any dish instead of building a new one. Open stores both callbacks over
 * those of the last dish, and each click handler passes its own to Leave, which hides the window
 * and then runs it.
 */
#include "game/cooking/ui_cafe_stock_move_controller.h"

#include <fmt/format.h>

#include "state/cooking/dish_data.h"

namespace game {

void UICafeStockMoveController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UICafeStockMoveController::LabelName_>();
  d.Handlers<&UICafeStockMoveController::OnClickServe, &UICafeStockMoveController::OnClickPresent,
             &UICafeStockMoveController::OnClickClose>();
}
COMPONENT(UICafeStockMoveController)

void UICafeStockMoveController::Open(const DishData& dish, std::function<void()> did_click_serve,
                                     std::function<void()> did_click_donation) {
  did_click_serve_ = std::move(did_click_serve);
  did_click_donation_ = std::move(did_click_donation);
  LabelName_->SetText(fmt::format("{}×{}", dish.data.dish_name, dish.StockCount()));
  object().SetActive(true);
  Init();
  SetOverlay();
}

void UICafeStockMoveController::Leave(std::function<void()> then) {
  // Closes without destroying, so that Open can show the same object again. The object is hidden
  // before `then` runs, and `then` is null when the player just closed the window.
  CloseNoDestroy(Guard(this, [this, then = std::move(then)] {
    object().SetActive(false);
    if (then) then();
  }));
}

}  // namespace game
