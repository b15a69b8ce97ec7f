#include "game/api/event_api.h"

#include "game/net/analytics_controller.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/player/push_registration.h"
#include "wire/api/event_point.h"

namespace game {

api::Outcome EventApi::PointGetList(Done did_ok) {
  return Send<wire::ResponseEventPointGetList>(
      wire::RequestEventPointGetList{}, false, [=](const auto& reply) {
        if (!reply) return;
        if (const auto event = state::GameDataInfo::Inst().event_point->GetInSessionData()) {
          state::PushRegistration::SendEvent("EventPoint", event->event_point);
        }
        Tell(did_ok);
      });
}

api::Outcome EventApi::StartByItem(wire::Id<wire::ItemCafe> item_cafe_id, Done did_ok) {
  using AnalyticsController::SpendCategory;
  return Send<wire::ResponseEventPointStartByItem>(
      wire::RequestEventPointStartByItem{item_cafe_id}, true, [=](const auto& reply) {
        if (!reply) return;
        AnalyticsController::SendSpend(SpendCategory::EventItem, "イベントポイント獲得量上昇");
        Tell(did_ok);
      });
}

api::Outcome EventPointApi::GetList(Done did_end) {
  return Send(wire::RequestEventPointGetList{}, false, did_end);
}

}  // namespace game
