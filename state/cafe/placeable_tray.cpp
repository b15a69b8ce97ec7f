/*
 * Goes through the counters once and returns the first that holds the dish and has room, or else
 * an empty one remembered on the way.
 */
#include "state/cafe/placeable_tray.h"

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "wire/values.h"

namespace state {

using wire::values::TrayService;

PlaceableTray FindPlaceableTray(wire::Id<wire::Dish> dish, const std::shared_ptr<FurniturePiece>& chosen) {
  PlaceableTray found;
  const Cafe& cafe = *ThePlayer().cafe;
  for (const auto& counter : cafe.furniture->pieces) {
    if (counter->category != FurnitureCategory::CateringTable) continue;
    const auto served = cafe.dishes->GetTrayItemsOf(counter->piece_id);
    if (served.empty()) {
      // The search goes on, since a later counter with this dish is better. `chosen` counts only
      // once some empty counter has turned up.
      if (!found.tray) found = {chosen ? chosen : counter, TrayService::OneStockLimit};
      continue;
    }
    const int room = TrayService::OneStockLimit - served.front()->CountOnTray(counter->piece_id);
    if (served.front()->DishId() == dish && room > 0) return {counter, room};
  }
  return found;
}

}  // namespace state
