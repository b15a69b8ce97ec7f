/*
 * Tells the player how many gems are missing and, from its button, leads to the gem shop.
 */
#include <fmt/format.h>

#include "game/purchase/screens.h"
#include "game/uikit/windows/answers.h"

namespace game {

class LackOfGemsWindow : public WindowFor<ShowLackOfGems, MessagePanel> {
 public:
  void Show(ShowLackOfGems what) override { View_->Init(fmt::format("×{} 不足しています。", what.missing)); }
  HANDLER(OnShop) { StartAlone(GoToShop()); }

 private:
  Routine GoToShop() {
    co_await Hide();
    co_await Closed(Open(ShowGemShop{}));
    // Destroyed last, so that a caller waiting for this window also waits for the shop.
    object().Destroy();
  }
};
COMPONENT(LackOfGemsWindow)

}  // namespace game
