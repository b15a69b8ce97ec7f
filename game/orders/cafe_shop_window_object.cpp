#include "game/orders/cafe_shop_window_object.h"

#include "engine/object/description.h"
#include "game/orders/ui_takeout_order_controller.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {

void CafeShopWindowObject::Describe(Description& d) {
  d.Handlers<&CafeShopWindowObject::OnTouchEvent>();
}
COMPONENT(CafeShopWindowObject)

void CafeShopWindowObject::OnTouchEvent() {
  if (!GameDataInfo::Inst().Tutorial->IsStepFirstExist()) UITakeoutOrderController::Create();
}

}  // namespace game
