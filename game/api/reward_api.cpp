/*
 * Lists presents and receives one or all of them. Both receiving calls return the server's list of
 * received presents.
 */
#include "game/api/reward_api.h"

#include "wire/api/reward.h"

namespace game::RewardApi {

Outcome GetList(Cup cup) {
  return Send(wire::RequestRewardGetList{}, cup);
}

OutcomeOf<Received> ReceiveFromPresentBox(wire::Id<wire::UserPresentbox> present) {
  const auto reply = co_await Ask<wire::ResponseRewardReceive>(wire::RequestRewardReceive{present});
  // A refusal gives a default Received, so callers need no separate error flag to check.
  co_return reply ? reply->_user_presentbox_list_by_received : Received();
}

OutcomeOf<Received> ReceiveAllFromPresentBox() {
  const auto reply = co_await Ask<wire::ResponseRewardReceiveAll>(wire::RequestRewardReceiveAll{});
  co_return reply ? reply->_user_presentbox_list_by_received : Received();
}

}  // namespace game::RewardApi
