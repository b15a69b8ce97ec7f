#include "game/api/cafe_api.h"

#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"
#include "wire/api/cafe.h"
#include "wire/json.h"

namespace game::CafeApi {
namespace {

std::string Json(const FurnitureLayoutList& items) {
  std::vector<wire::AnyRecord> records;
  for (const auto& item : items) {
    records.push_back(std::make_shared<wire::UserCafeFurniture>(wire::UserCafeFurniture{
        item->ServerUniqueId, item->FurnitureId, item->PlacePoint.x, item->PlacePoint.y,
        static_cast<int32_t>(item->Direction), item->IsAvailable}));
  }
  return wire::WriteJson(records);
}

}  // namespace

Outcome Get(Done didEnd) {
  return Send(wire::RequestCafeGet{}, false, didEnd);
}

Outcome GetShop(Done didEnd) {
  return Send(wire::RequestCafeGetShop{}, false, didEnd);
}

Outcome Load(Done didEnd) {
  return Send(wire::RequestCafeLoad{}, false, didEnd);
}

Outcome Sync(bool isShowConnecting, Done didEnd) {
  return Send<wire::ResponseCafeSync>(wire::RequestCafeSync{}, isShowConnecting, [=](const auto& reply) {
    if (reply) {
      GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
      cafe.UpdateData(reply->_user_cooking_list);
      cafe.Order->UpdateAppearCount();
    }
    Tell(didEnd);
  });
}

Outcome Save(wire::Id<wire::Furniture> floorId, wire::Id<wire::Furniture> wallId,
             const FurnitureLayoutList& updated, const FurnitureLayoutList& added,
             const FurnitureLayoutList& deleted, DidSucceed didEnd) {
  return Send(wire::RequestCafeSave{floorId, wallId, Json(updated), Json(added), Json(deleted)}, true,
              didEnd);
}

Outcome AddCafeSpace(Done didEnd) {
  return Send<wire::ResponseCafeAddCafeSpace>(wire::RequestCafeAddCafeSpace{}, true, [=](const auto& reply) {
    if (!reply) return;
    GameDataCafeInfo& cafe = *GameDataInfo::Inst().CafeInfo;
    cafe.Furniture->UpdateData(reply->_user_cafe_furniture_list, true);
    cafe.UpdateData({});  // its stoves are the same ones
    cafe.CuisineData->UpdateData(reply->_user_tray_service_list);
    cafe.TrayService->UpdateData(reply->_user_tray_service_list);
    Tell(didEnd);
  });
}

}  // namespace game::CafeApi
