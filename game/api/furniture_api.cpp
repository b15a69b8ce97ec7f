#include "game/api/furniture_api.h"

#include "wire/api/furniture.h"

namespace game::FurnitureApi {

Outcome Exchange(wire::Id<wire::Furniture> furnitureId, int furnitureCount, Done didEnd) {
  return Send(wire::RequestFurnitureExchange{furnitureId, furnitureCount}, true, didEnd);
}

}  // namespace game::FurnitureApi
