/*
 * Sends the exchange to the server and returns whether it was accepted.
 */
#include "game/api/furniture_api.h"

#include "wire/api/furniture.h"

namespace game::FurnitureApi {

Outcome Exchange(wire::Id<wire::Furniture> furniture, int count) {
  return Send(wire::RequestFurnitureExchange{furniture, count});
}

}  // namespace game::FurnitureApi
