#include "game/api/tray_service_api.h"

#include "wire/api/tray_service.h"

namespace game::TrayServiceApi {

Outcome GetList() {
  return Send(wire::RequestTrayServiceGetList{}, Cup::Hidden);
}

Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking,
                       int count) {
  return Send(wire::RequestTrayServiceSetFromCooking{tray, cooking, count});
}

Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dish, int count) {
  return Send(wire::RequestTrayServiceSetFromStock{tray, dish, count});
}

Outcome Donate(wire::Id<wire::UserCafeFurniture> tray) {
  return Send(wire::RequestTrayServiceDiscard{tray});
}

}  // namespace game::TrayServiceApi
