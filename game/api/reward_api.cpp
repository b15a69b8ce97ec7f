#include "game/api/reward_api.h"

#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/game_data_cafe_character_info.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/cooking/game_data_food_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/game_data_inventory_info.h"
#include "state/player/game_data_present_box_info.h"
#include "state/player/user_info.h"
#include "wire/api/reward.h"

namespace game::RewardApi {
namespace {

void TakeBox(const wire::List<wire::Other>& senders, const wire::List<wire::UserPresentbox>& presents) {
  GameDataInfo::Inst().PresentBox->UpdateData(senders);
  GameDataInfo::Inst().PresentBox->ReplaceData(presents);
}

}  // namespace

Outcome GetList(bool isShowConnecting, Done didEnd) {
  return Send<wire::ResponseRewardGetList>(wire::RequestRewardGetList{}, isShowConnecting,
                                           [=](const auto& reply) {
                                             if (reply)
                                               TakeBox(reply->_other_list, reply->_user_presentbox_list);
                                             Tell(didEnd);
                                           });
}

Outcome ReceiveFromPresentBox(wire::Id<wire::UserPresentbox> presentId, DidReceive didEnd) {
  return Transmit(wire::RequestRewardReceive{presentId}, [=](const BRMResponse& reply) {
    const Answer<wire::ResponseRewardReceive> receipt(reply);
    TakeRewards(reply);
    Tell(didEnd, receipt ? receipt->_user_presentbox_list_by_received : wire::List<wire::UserPresentbox>());
  });
}

Outcome ReceiveAllFromPresentBox(DidReceive didEnd) {
  return Transmit(wire::RequestRewardReceiveAll{}, [=](const BRMResponse& reply) {
    const Answer<wire::ResponseRewardReceiveAll> receipt(reply);
    if (receipt) TakeBox(receipt->_other_list, receipt->_user_presentbox_list);
    TakeRewards(reply);
    Tell(didEnd, receipt ? receipt->_user_presentbox_list_by_received : wire::List<wire::UserPresentbox>());
  });
}

void TakeRewards(const BRMResponse& reply) {
  const GameDataInfo& player = GameDataInfo::Inst();
  for (const wire::AnyRecord& record : reply.ArrClass) {
    const auto rewards = record.As<wire::ResponseRewardRewardList>();
    if (!rewards) continue;
    player.CafeInfo->Furniture->UpdateData(rewards->_user_furniture_list, false);
    player.Avatar->UpdateHasParts(rewards->_user_avatar_costume_list);
    player.CafeInfo->CharaData->UpdateData(rewards->_user_card_list);
    player.Inventory->UpdateItems(rewards->_user_item_list);
    player.FoodInfo->MergeData(rewards->_user_food_list);
    player.CafeInfo->CuisineData->UpdateData(rewards->_user_dish_list);
    player.EventPoint->UpdateData(rewards->_user_event_point_list);
  }
}

}  // namespace game::RewardApi
