#include "game/orders/cafe_shop_window_object.h"

#include "engine/object/description.h"
#include "game/cafe/map/ui_cafe_map_controller.h"
#include "game/orders/ui_takeout_order_controller.h"
#include "state/cafe/cafe_map_info.h"
#include "state/player/game_data_info.h"
#include "state/story/tutorial_info.h"

namespace game {

void CafeShopWindowObject::Describe(Description& d) {
  d.Handlers<&CafeShopWindowObject::OnTouchEvent>();
}
COMPONENT(CafeShopWindowObject)

void CafeShopWindowObject::OnTouchEvent() {
  auto* map = object().GetAbove<UICafeMapController>();
  if ((map && map->MapInfo().IsEditMode) || GameDataInfo::Inst().Tutorial->IsStepFirstExist()) return;
  UITakeoutOrderController::Create();
}

}  // namespace game
