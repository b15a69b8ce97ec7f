#include "game/api/reward_api.h"

#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cards/cafe_card_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/food_info.h"
#include "state/missions/event_point_info.h"
#include "state/player/avatar_info.h"
#include "state/player/game_data_info.h"
#include "state/player/inventory_info.h"
#include "state/player/present_box_info.h"
#include "state/player/user_info.h"
#include "wire/api/reward.h"

namespace game::RewardApi {
namespace {

void TakeBox(const wire::List<wire::Other>& senders, const wire::List<wire::UserPresentbox>& presents) {
  GameDataInfo::Inst().present_box->UpdateData(senders);
  GameDataInfo::Inst().present_box->ReplaceData(presents);
}

}  // namespace

Outcome GetList(bool is_show_connecting, Done did_end) {
  return Send<wire::ResponseRewardGetList>(wire::RequestRewardGetList{}, is_show_connecting,
                                           [=](const auto& reply) {
                                             if (reply)
                                               TakeBox(reply->_other_list, reply->_user_presentbox_list);
                                             Tell(did_end);
                                           });
}

Outcome ReceiveFromPresentBox(wire::Id<wire::UserPresentbox> present_id, DidReceive did_end) {
  return Transmit(wire::RequestRewardReceive{present_id}, [=](const BRMResponse& reply) {
    const Answer<wire::ResponseRewardReceive> receipt(reply);
    TakeRewards(reply);
    Tell(did_end, receipt ? receipt->_user_presentbox_list_by_received : wire::List<wire::UserPresentbox>());
  });
}

Outcome ReceiveAllFromPresentBox(DidReceive did_end) {
  return Transmit(wire::RequestRewardReceiveAll{}, [=](const BRMResponse& reply) {
    const Answer<wire::ResponseRewardReceiveAll> receipt(reply);
    if (receipt) TakeBox(receipt->_other_list, receipt->_user_presentbox_list);
    TakeRewards(reply);
    Tell(did_end, receipt ? receipt->_user_presentbox_list_by_received : wire::List<wire::UserPresentbox>());
  });
}

void TakeRewards(const BRMResponse& reply) {
  const GameDataInfo& player = GameDataInfo::Inst();
  for (const wire::AnyRecord& record : reply.records) {
    const auto rewards = record.As<wire::ResponseRewardRewardList>();
    if (!rewards) continue;
    player.cafe_info->furniture->UpdateData(rewards->_user_furniture_list, false);
    player.avatar->UpdateHasParts(rewards->_user_avatar_costume_list);
    player.cafe_info->cards->UpdateData(rewards->_user_card_list);
    player.inventory->UpdateItems(rewards->_user_item_list);
    player.food_info->MergeData(rewards->_user_food_list);
    player.cafe_info->dishes->UpdateData(rewards->_user_dish_list);
    player.event_point->UpdateData(rewards->_user_event_point_list);
  }
}

}  // namespace game::RewardApi
