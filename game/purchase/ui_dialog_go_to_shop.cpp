/*
 * Shows the number of missing gems as a dialog that can lead to the gem shop. It stays hidden
 * while the shop is open and is destroyed after it.
 */
#include <fmt/format.h>

#include "game/purchase/screens.h"
#include "game/uikit/dialogs/answers.h"

namespace game {

class UIDialogGoToShop : public WindowFor<ShowLackOfGems, UIDialogView> {
 public:
  void Show(ShowLackOfGems what) override { View_->Init(fmt::format("×{} 不足しています。", what.missing)); }
  HANDLER(OnClickClose) { Close(); }
  HANDLER(OnClickShop) {
    // A second tap while the shop is being opened is ignored.
    if (!leading_.IsRunning()) leading_ = Start(GoToShop());
  }

 private:
  Routine GoToShop() {
    co_await Hide();
    co_await Closed(Open(ShowGemShop{}));
    object().Destroy();
  }

  RoutineHandle leading_;
};
COMPONENT(UIDialogGoToShop)

}  // namespace game
