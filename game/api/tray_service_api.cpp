/*
 * Sends the changes to trays to the server and returns whether each was accepted. A tray is named
 * by its UserCafeFurniture id, as it is a piece of furniture.
 */
#include "game/api/tray_service_api.h"

#include "wire/api/tray_service.h"

namespace game::TrayServiceApi {

Outcome GetList(Cup cup) {
  return Send(wire::RequestTrayServiceGetList{}, cup);
}

Outcome SetFromCooking(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::UserCooking> cooking,
                       int count) {
  return Send(wire::RequestTrayServiceSetFromCooking{tray, cooking, count});
}

Outcome SetFromStock(wire::Id<wire::UserCafeFurniture> tray, wire::Id<wire::Dish> dish, int count) {
  return Send(wire::RequestTrayServiceSetFromStock{tray, dish, count});
}

Outcome Donate(wire::Id<wire::UserCafeFurniture> tray) {
  // The request behind Donate is named Discard.
  return Send(wire::RequestTrayServiceDiscard{tray});
}

}  // namespace game::TrayServiceApi
