#include "state/cafe/placeable_tray.h"

#include "state/cafe/cafe_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"

namespace game {

PlaceableTray FindPlaceableTray(const FurnitureLayoutList& counters, uint64_t dish_id,
                                const std::shared_ptr<FurnitureLayoutData>& chosen) {
  PlaceableTray found;
  const auto& dishes = *GameDataInfo::Inst().cafe_info->dishes;
  for (const auto& counter : counters) {
    const auto served = dishes.GetTrayItemsOf(counter->client_unique_id);
    if (served.empty()) {
      if (!found.tray) found = {chosen ? chosen : counter, CafeDefine::kCateringTableMaxTrayCount};
      continue;
    }
    const int room =
        CafeDefine::kCateringTableMaxTrayCount - served.front()->CountOnTray(counter->client_unique_id);
    if (served.front()->DishId() == dish_id && room > 0) return {counter, room};
  }
  return found;
}

}  // namespace game
