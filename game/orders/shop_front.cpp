// The café's shop front, where takeout customers wait.

#include "game/names.h"
#include "game/orders/screens.h"
#include "game/uikit/all_buttons.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"

namespace game {

class ShopFront : public Component {
 public:
  // Opens the takeout orders, except during the first tutorial. A second tap while the window opens does
  // nothing.
  HANDLER(OnTap) {
    if (!state::ThePlayer().tutorial->AreFirstStepsLeft() && !TheButtons().AreButtonsStill())
      Open(ShowTakeoutOrders{});
  }
};
COMPONENT(ShopFront)

}  // namespace game
