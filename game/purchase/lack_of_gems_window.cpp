#include <fmt/format.h>

#include "game/purchase/screens.h"
#include "game/uikit/windows/answers.h"

namespace game {

class LackOfGemsWindow : public WindowFor<ShowLackOfGems, MessagePanel> {
 public:
  void Show(ShowLackOfGems what) override { View_->Init(fmt::format("×{} 不足しています。", what.missing)); }
  HANDLER(OnClose) { Close(); }
  HANDLER(OnShop) {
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
COMPONENT(LackOfGemsWindow)

}  // namespace game
