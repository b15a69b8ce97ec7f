// The café's shop window, where takeout customers wait.

#include "game/names.h"
#include "game/orders/screens.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {

class CafeShopWindowObject : public Component {
 public:
  // Opens the takeout orders, except during the first tutorial.
  HANDLER(OnTouchEvent) {
    if (!state::GameDataInfo::Inst().tutorial->AreFirstStepsLeft()) Open(ShowTakeoutOrders{});
  }
};
COMPONENT(CafeShopWindowObject)

}  // namespace game
