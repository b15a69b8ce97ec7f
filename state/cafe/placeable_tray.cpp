#include "state/cafe/placeable_tray.h"

#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/player/game_data_info.h"

namespace game {

PlaceableTray FindPlaceableTray(const FurnitureLayoutList& counters, uint64_t dishId,
                                const std::shared_ptr<FurnitureLayoutData>& chosen) {
  PlaceableTray found;
  const auto& dishes = *GameDataInfo::Inst().CafeInfo->CuisineData;
  for (const auto& counter : counters) {
    const auto served = dishes.GetTrayItemsByUid(counter->ClientUniqueId);
    if (served.empty()) {
      if (!found.tray) found = {chosen ? chosen : counter, CafeDefine::DCateringTableMaxTrayCount};
      continue;
    }
    const int room =
        CafeDefine::DCateringTableMaxTrayCount - served.front()->CountOnTray(counter->ClientUniqueId);
    if (served.front()->CuisineId() == dishId && room > 0) return {counter, room};
  }
  return found;
}

}  // namespace game
