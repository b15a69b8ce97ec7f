#include "game/api/tray_service_api.h"

#include "wire/api/tray_service.h"

namespace game::TrayServiceApi {

Outcome GetList(Done did_end) {
  return Send(wire::RequestTrayServiceGetList{}, false, did_end);
}

Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking, int count,
                       DidSucceed did_end) {
  return Send(wire::RequestTrayServiceSetFromCooking{tray, cooking, count}, true, did_end);
}

Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dish_id, int count,
                     DidSucceed did_end) {
  return Send(wire::RequestTrayServiceSetFromStock{tray, dish_id, count}, true, did_end);
}

Outcome Discard(wire::Id<wire::UserCafeFurniture> tray, DidSucceed did_end) {
  return Send(wire::RequestTrayServiceDiscard{tray}, true, did_end);
}

}  // namespace game::TrayServiceApi
