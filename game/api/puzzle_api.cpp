#include "game/api/puzzle_api.h"

#include "state/cards/game_data_cafe_character_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/game_data_food_info.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/tables/master.h"
#include "state/player/user_info.h"
#include "game/frame/analytics_controller.h"
#include "wire/structures/master_puzzle.h"

namespace game::PuzzleApi {

using AnalyticsController::SpendCategory;

void Start(uint64_t stageId, std::string itemList, DidSucceed didEnd) {
  Send<wire::ResponsePuzzleStart>(
      wire::RequestPuzzleStart{stageId, std::move(itemList)}, true, [=](const auto& reply) {
        if (reply) {
          const auto* stage = master::Get<wire::Stage>(stageId);
          AnalyticsController::SendSpend(SpendCategory::PuzzleStamina, "体力消費", stage ? stage->_cost : 0);
        }
        Tell(didEnd, reply.code == 0);
      });
}

void Result(wire::RequestPuzzleResult result,
            std::function<void(const std::shared_ptr<wire::ResponsePuzzleResult>&)> didEnd) {
  Send<wire::ResponsePuzzleResult>(std::move(result), true, [=](const auto& reply) {
    if (reply) {
      if (reply->_user_card_data) {
        GameDataInfo::Inst().CafeInfo->CharaData->UpdateData(*reply->_user_card_data);
      }
      GameDataInfo::Inst().FoodInfo->ReplaceData(reply->_user_food_list);
    }
    Tell(didEnd, reply.record);
  });
}

void Continue(DidSucceed didEnd) {
  Send<wire::ResponsePuzzleContinuePuzzle>(wire::RequestPuzzleContinuePuzzle{}, true, [=](const auto& reply) {
    if (reply) {
      AnalyticsController::SendSpend(SpendCategory::Jewel, "パズル時間延長");
    }
    Tell(didEnd, static_cast<bool>(reply));
  });
}

void SetPuzzleCard(uint64_t userCardId, Done didEnd) {
  Send(wire::RequestPuzzleSetPuzzleCard{userCardId}, true, didEnd);
}

void GetPuzzle(bool isShowConnecting,
               std::function<void(const std::shared_ptr<wire::ResponsePuzzleGet>&)> didEnd) {
  Send<wire::ResponsePuzzleGet>(wire::RequestPuzzleGet{}, isShowConnecting,
                                [=](const auto& reply) { Tell(didEnd, reply.record); });
}

void RecoverPuzzleStamina(
    std::function<void(const std::shared_ptr<wire::ResponsePuzzleRecoverPuzzleStamina>&)> didEnd) {
  Send<wire::ResponsePuzzleRecoverPuzzleStamina>(wire::RequestPuzzleRecoverPuzzleStamina{}, true,
                                                 [=](const auto& reply) { Tell(didEnd, reply.record); });
}

}  // namespace game::PuzzleApi
