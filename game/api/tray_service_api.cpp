#include "game/api/tray_service_api.h"

#include "wire/api/tray_service.h"

namespace game::TrayServiceApi {

Outcome GetList(Done didEnd) {
  return Send(wire::RequestTrayServiceGetList{}, false, didEnd);
}

Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking, int count,
                       DidSucceed didEnd) {
  return Send(wire::RequestTrayServiceSetFromCooking{tray, cooking, count}, true, didEnd);
}

Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dishId, int count,
                     DidSucceed didEnd) {
  return Send(wire::RequestTrayServiceSetFromStock{tray, dishId, count}, true, didEnd);
}

Outcome Discard(wire::Id<wire::UserCafeFurniture> tray, DidSucceed didEnd) {
  return Send(wire::RequestTrayServiceDiscard{tray}, true, didEnd);
}

}  // namespace game::TrayServiceApi
