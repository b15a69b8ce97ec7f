#include "game/api/cafe_api.h"

#include "state/cafe/cafe_info.h"
#include "state/cafe/cafe_tray_service.h"
#include "state/cafe/furniture_info.h"
#include "state/cooking/cafe_dish_info.h"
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
        item->server_unique_id, item->furniture_id, item->place_point.x, item->place_point.y,
        static_cast<int32_t>(item->direction), item->is_available}));
  }
  return wire::WriteJson(records);
}

}  // namespace

Outcome Get(Done did_end) {
  return Send(wire::RequestCafeGet{}, false, did_end);
}

Outcome GetShop(Done did_end) {
  return Send(wire::RequestCafeGetShop{}, false, did_end);
}

Outcome Load(Done did_end) {
  return Send(wire::RequestCafeLoad{}, false, did_end);
}

Outcome Sync(bool is_show_connecting, Done did_end) {
  return Send<wire::ResponseCafeSync>(wire::RequestCafeSync{}, is_show_connecting, [=](const auto& reply) {
    if (reply) {
      CafeInfo& cafe = *GameDataInfo::Inst().cafe_info;
      cafe.UpdateData(reply->_user_cooking_list);
      cafe.order->UpdateAppearCount();
    }
    Tell(did_end);
  });
}

Outcome Save(wire::Id<wire::Furniture> floor_id, wire::Id<wire::Furniture> wall_id,
             const FurnitureLayoutList& updated, const FurnitureLayoutList& added,
             const FurnitureLayoutList& deleted, DidSucceed did_end) {
  return Send(wire::RequestCafeSave{floor_id, wall_id, Json(updated), Json(added), Json(deleted)}, true,
              did_end);
}

Outcome AddCafeSpace(Done did_end) {
  return Send<wire::ResponseCafeAddCafeSpace>(wire::RequestCafeAddCafeSpace{}, true, [=](const auto& reply) {
    if (!reply) return;
    CafeInfo& cafe = *GameDataInfo::Inst().cafe_info;
    cafe.furniture->UpdateData(reply->_user_cafe_furniture_list, true);
    cafe.UpdateData({});  // its stoves are the same ones
    cafe.dishes->UpdateData(reply->_user_tray_service_list);
    cafe.tray_service->UpdateData(reply->_user_tray_service_list);
    Tell(did_end);
  });
}

}  // namespace game::CafeApi
