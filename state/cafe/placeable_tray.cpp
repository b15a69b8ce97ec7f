#include "state/cafe/placeable_tray.h"

#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"

namespace state {

PlaceableTray FindPlaceableTray(wire::Id<wire::Dish> dish, const std::shared_ptr<FurniturePiece>& chosen) {
  PlaceableTray found;
  const CafeInfo& cafe = *GameDataInfo::Inst().cafe_info;
  for (const auto& counter : cafe.furniture->furniture_layout) {
    if (counter->category != CafeDefine::FurnitureCategory::CateringTable) continue;
    const auto served = cafe.dishes->GetTrayItemsOf(counter->piece_id);
    if (served.empty()) {
      if (!found.tray) found = {chosen ? chosen : counter, CafeDefine::kCateringTableMaxTrayCount};
      continue;
    }
    const int room = CafeDefine::kCateringTableMaxTrayCount - served.front()->CountOnTray(counter->piece_id);
    if (served.front()->DishId() == dish && room > 0) return {counter, room};
  }
  return found;
}

}  // namespace state
