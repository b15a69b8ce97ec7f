#include "game/api/furniture_api.h"

#include "wire/api/furniture.h"

namespace game::FurnitureApi {

Outcome Exchange(wire::Id<wire::Furniture> furniture_id, int furniture_count, Done did_end) {
  return Send(wire::RequestFurnitureExchange{furniture_id, furniture_count}, true, did_end);
}

}  // namespace game::FurnitureApi
