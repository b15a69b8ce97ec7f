/*
 * Builds the café's data as one object made of six parts, each a new default-built object behind a
 * shared pointer, so none of these pointers is null once construction ends.
 */
#include "game/data/game_data_cafe_info.h"

#include "game/cafe/cafe_tray_service.h"
#include "game/cafe/furniture_info.h"
#include "game/cafe/up_tension_data.h"
#include "game/cooking/stove_data.h"
#include "game/data/game_data_cafe_character_info.h"
#include "game/data/game_data_cafe_cuisine_data_info.h"
#include "game/orders/cafe_order_info.h"

namespace game {

// UpTensionData needs its namespace in make_shared, because inside the class the bare name means
// the member.
GameDataCafeInfo::GameDataCafeInfo()
    : CuisineData(std::make_shared<GameDataCafeCuisineDataInfo>()),
      CharaData(std::make_shared<GameDataCafeCharacterInfo>()),
      TrayService(std::make_shared<CafeTrayServiceInfo>()),
      Furniture(std::make_shared<FurnitureInfo>()),
      UpTensionData(std::make_shared<game::UpTensionData>()),
      Order(std::make_shared<CafeOrderInfo>()) {}

}  // namespace game
