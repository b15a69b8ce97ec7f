#include "game/api/furniture_api.h"

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "wire/api/furniture.h"

namespace game::FurnitureApi {

Outcome Exchange(wire::Id<wire::Furniture> furnitureId, int furnitureCount, Done didEnd) {
  return Send<wire::ResponseFurnitureExchange>(
      wire::RequestFurnitureExchange{furnitureId, furnitureCount}, true, [=](const auto& reply) {
        if (!reply) return;
        if (reply->_user_furniture_data) {
          GameDataInfo::Inst().CafeInfo->Furniture->UpdateData(*reply->_user_furniture_data);
        }
        Tell(didEnd);
      });
}

}  // namespace game::FurnitureApi
