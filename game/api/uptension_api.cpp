#include "game/api/uptension_api.h"

#include "game/frame/analytics_controller.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "wire/api/uptension.h"

namespace game::UptensionApi {

Outcome StartByItem(wire::Id<wire::ItemCafe> itemCafeId, Done didOk) {
  return Send<wire::ResponseUptensionStartByItem>(
      wire::RequestUptensionStartByItem{itemCafeId}, true, [=](const auto& reply) {
        if (!reply) return;
        AnalyticsController::SendSpend(AnalyticsController::SpendCategory::CafeItem,
                                       "アップテンションモード突入");
        if (reply->_user_uptension_data) {
          GameDataInfo::Inst().CafeInfo->UpTensionData->UpTensionLastTime =
              reply->_user_uptension_data->_effect_period_datetime;
        }
        Tell(didOk);
      });
}

}  // namespace game::UptensionApi
