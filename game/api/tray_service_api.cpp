#include "game/api/tray_service_api.h"

#include "state/player/game_data_info.h"
#include "state/friends/visitting_cafe_info.h"
#include "wire/api/tray_service.h"

namespace game::TrayServiceApi {

void GetList(Done didEnd) {
  Send(wire::RequestTrayServiceGetList{}, false, didEnd);
}

void SetFromCooking(uint64_t tray, uint64_t cooking, int count, DidSucceed didEnd) {
  Send(wire::RequestTrayServiceSetFromCooking{tray, cooking, count}, true, didEnd);
}

void SetFromStock(uint64_t tray, uint64_t dishId, int count, DidSucceed didEnd) {
  Send(wire::RequestTrayServiceSetFromStock{tray, dishId, count}, true, didEnd);
}

void Discard(uint64_t tray, DidSucceed didEnd) {
  Send(wire::RequestTrayServiceDiscard{tray}, true, didEnd);
}

void GetOtherList(uint64_t userId, Done didEnd) {
  Send<wire::ResponseTrayServiceGetOtherList>(
      wire::RequestTrayServiceGetOtherList{userId}, false, [=](const auto& reply) {
        if (reply) GameDataInfo::Inst().VisittingCafe->UpdateTrayService(reply->_other_tray_service_list);
        Tell(didEnd);
      });
}

}  // namespace game::TrayServiceApi
