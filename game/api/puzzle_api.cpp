#include "game/api/puzzle_api.h"

#include "game/net/analytics_controller.h"
#include "state/cooking/game_data_food_info.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"

namespace game::PuzzleApi {

using AnalyticsController::SpendCategory;

Outcome Start(wire::Id<wire::Stage> stageId, std::string itemList, DidSucceed didEnd) {
  return Send<wire::ResponsePuzzleStart>(
      wire::RequestPuzzleStart{stageId, std::move(itemList)}, true, [=](const auto& reply) {
        if (reply) {
          const auto* stage = master::Get<wire::Stage>(stageId);
          AnalyticsController::SendSpend(SpendCategory::PuzzleStamina, "体力消費", stage ? stage->_cost : 0);
        }
        Tell(didEnd, reply.code == 0);
      });
}

Outcome Result(wire::RequestPuzzleResult result,
               std::function<void(const std::shared_ptr<wire::ResponsePuzzleResult>&)> didEnd) {
  return Send<wire::ResponsePuzzleResult>(std::move(result), true, [=](const auto& reply) {
    if (reply) GameDataInfo::Inst().FoodInfo->ReplaceData(reply->_user_food_list);
    Tell(didEnd, reply.record);
  });
}

Outcome Continue(DidSucceed didEnd) {
  return Send<wire::ResponsePuzzleContinuePuzzle>(
      wire::RequestPuzzleContinuePuzzle{}, true, [=](const auto& reply) {
        if (reply) AnalyticsController::SendSpend(SpendCategory::Jewel, "パズル時間延長");
        Tell(didEnd, static_cast<bool>(reply));
      });
}

Outcome SetPuzzleCard(wire::Id<wire::UserCard> userCardId, Done didEnd) {
  return Send(wire::RequestPuzzleSetPuzzleCard{userCardId}, true, didEnd);
}

Outcome GetPuzzle(bool isShowConnecting,
                  std::function<void(const std::shared_ptr<wire::ResponsePuzzleGet>&)> didEnd) {
  return Send<wire::ResponsePuzzleGet>(wire::RequestPuzzleGet{}, isShowConnecting,
                                       [=](const auto& reply) { Tell(didEnd, reply.record); });
}

Outcome RecoverPuzzleStamina(DidSucceed didEnd) {
  return Send<wire::ResponsePuzzleRecoverPuzzleStamina>(
      wire::RequestPuzzleRecoverPuzzleStamina{}, true, [=](const auto& reply) {
        if (reply) AnalyticsController::SendSpend(SpendCategory::Jewel, "パズル体力回復");
        Tell(didEnd, reply.code == 0);
      });
}

}  // namespace game::PuzzleApi
