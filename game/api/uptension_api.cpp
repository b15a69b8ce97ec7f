#include "game/api/uptension_api.h"

#include "game/net/analytics_controller.h"
#include "wire/api/uptension.h"

namespace game::UptensionApi {

Outcome StartByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk) {
  return Send<wire::ResponseUptensionStartByItem>(
      wire::RequestUptensionStartByItem{itemCafeId}, true, [=](const auto& reply) {
        if (!reply) return;
        AnalyticsController::SendSpend(AnalyticsController::SpendCategory::CafeItem,
                                       "アップテンションモード突入");
        Tell(didOk);
      });
}

}  // namespace game::UptensionApi
