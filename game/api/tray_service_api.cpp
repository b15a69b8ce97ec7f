#include "game/api/tray_service_api.h"

#include "state/friends/visitting_cafe_info.h"
#include "state/player/game_data_info.h"
#include "wire/api/tray_service.h"

namespace game::TrayServiceApi {

Outcome GetList(Done didEnd) {
  return Send(wire::RequestTrayServiceGetList{}, false, didEnd);
}

Outcome SetFromCooking(uint64_t tray, uint64_t cooking, int count, DidSucceed didEnd) {
  return Send(wire::RequestTrayServiceSetFromCooking{tray, cooking, count}, true, didEnd);
}

Outcome SetFromStock(uint64_t tray, uint64_t dishId, int count, DidSucceed didEnd) {
  return Send(wire::RequestTrayServiceSetFromStock{tray, dishId, count}, true, didEnd);
}

Outcome Discard(uint64_t tray, DidSucceed didEnd) {
  return Send(wire::RequestTrayServiceDiscard{tray}, true, didEnd);
}

Outcome GetOtherList(uint64_t userId, Done didEnd) {
  return Send<wire::ResponseTrayServiceGetOtherList>(
      wire::RequestTrayServiceGetOtherList{userId}, false, [=](const auto& reply) {
        if (reply) GameDataInfo::Inst().VisittingCafe->UpdateTrayService(reply->_other_tray_service_list);
        Tell(didEnd);
      });
}

}  // namespace game::TrayServiceApi
