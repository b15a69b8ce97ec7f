// The café's shop front, where takeout customers wait.

#include "game/cafe_map/cafe_map.h"
#include "game/names.h"
#include "game/orders/screens.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"

namespace game {

class ShopFront : public Component {
 public:
  // Opens the takeout orders, except during the first tutorial.
  HANDLER(OnTap) {
    if (!state::ThePlayer().tutorial->AreFirstStepsLeft() && !CafeMap::IsCovered()) Open(ShowTakeoutOrders{});
  }
};
COMPONENT(ShopFront)

}  // namespace game
