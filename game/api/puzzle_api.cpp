#include "game/api/puzzle_api.h"

#include "game/net/analytics_controller.h"
#include "state/cooking/food_info.h"
#include "state/player/game_data_info.h"
#include "state/player/inventory_info.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_puzzle.h"

namespace game::PuzzleApi {

using AnalyticsController::SpendCategory;

Outcome Start(wire::Id<wire::Stage> stage_id, std::string item_list, DidSucceed did_end) {
  return Send<wire::ResponsePuzzleStart>(
      wire::RequestPuzzleStart{stage_id, std::move(item_list)}, true, [=](const auto& reply) {
        if (reply) {
          const auto* stage = master::Get<wire::Stage>(stage_id);
          AnalyticsController::SendSpend(SpendCategory::PuzzleStamina, "体力消費", stage ? stage->_cost : 0);
        }
        Tell(did_end, reply.code == 0);
      });
}

Outcome Result(wire::RequestPuzzleResult result,
               std::function<void(const std::shared_ptr<wire::ResponsePuzzleResult>&)> did_end) {
  return Send<wire::ResponsePuzzleResult>(std::move(result), true, [=](const auto& reply) {
    if (reply) GameDataInfo::Inst().food_info->ReplaceData(reply->_user_food_list);
    Tell(did_end, reply.record);
  });
}

Outcome Continue(DidSucceed did_end) {
  return Send<wire::ResponsePuzzleContinuePuzzle>(
      wire::RequestPuzzleContinuePuzzle{}, true, [=](const auto& reply) {
        if (reply) AnalyticsController::SendSpend(SpendCategory::Gem, "パズル時間延長");
        Tell(did_end, static_cast<bool>(reply));
      });
}

Outcome SetPuzzleCard(wire::Id<wire::UserCard> user_card_id, Done did_end) {
  return Send(wire::RequestPuzzleSetPuzzleCard{user_card_id}, true, did_end);
}

Outcome GetPuzzle(bool is_show_connecting,
                  std::function<void(const std::shared_ptr<wire::ResponsePuzzleGet>&)> did_end) {
  return Send<wire::ResponsePuzzleGet>(wire::RequestPuzzleGet{}, is_show_connecting,
                                       [=](const auto& reply) { Tell(did_end, reply.record); });
}

Outcome RecoverPuzzleStamina(DidSucceed did_end) {
  return Send<wire::ResponsePuzzleRecoverPuzzleStamina>(
      wire::RequestPuzzleRecoverPuzzleStamina{}, true, [=](const auto& reply) {
        if (reply) AnalyticsController::SendSpend(SpendCategory::Gem, "パズル体力回復");
        Tell(did_end, reply.code == 0);
      });
}

}  // namespace game::PuzzleApi
