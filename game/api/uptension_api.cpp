#include "game/api/uptension_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/uptension.h"

namespace game::UptensionApi {

Outcome StartByItem(wire::Id<wire::ItemCafe> item_cafe_id, Done did_ok) {
  return Send<wire::ResponseUptensionStartByItem>(
      wire::RequestUptensionStartByItem{item_cafe_id}, true, [=](const auto& reply) {
        if (!reply) return;
        AnalyticsController::SendSpend(AnalyticsController::SpendCategory::CafeItem,
                                       "アップテンションモード突入");
        Tell(did_ok);
      });
}

}  // namespace game::UptensionApi
