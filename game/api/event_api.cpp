#include "game/api/event_api.h"

#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/player/push_registration.h"
#include "wire/api/event_point.h"

namespace game {

api::Outcome EventApi::PointGetList(Done didOk) {
  return Send<wire::ResponseEventPointGetList>(
      wire::RequestEventPointGetList{}, false, [=](const auto& reply) {
        if (!reply) return;
        if (const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData()) {
          PushRegistration::SendEvent("EventPoint", event->EventPoint);
        }
        Tell(didOk);
      });
}

api::Outcome EventApi::StartByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk) {
  return Send<wire::ResponseEventPointStartByItem>(wire::RequestEventPointStartByItem{itemCafeId}, true,
                                                   [=](const auto& reply) {
                                                     if (reply) Tell(didOk);
                                                   });
}

api::Outcome EventPointApi::GetList(Done didEnd) {
  return Send(wire::RequestEventPointGetList{}, false, didEnd);
}

}  // namespace game
