#pragma once
// Presents.

#include "game/api/api_base.h"
#include "wire/list.h"

namespace wire {
struct UserPresentbox;
}

namespace game::RewardApi {

using namespace api;

Outcome GetList(bool is_show_connecting, Done did_end = {});

// What has been received, which the player now has; absent if nothing could be. Take a single one out of
// GameDataInfo::present_box yourself; after the other call the box is up to date.
using DidReceive = std::function<void(const wire::List<wire::UserPresentbox>& received)>;
Outcome ReceiveFromPresentBox(wire::Id<wire::UserPresentbox> present_id, DidReceive did_end = {});
Outcome ReceiveAllFromPresentBox(DidReceive did_end = {});

// Gives the player what a reply grants: any reply may hold several such records.
void TakeRewards(const BRMResponse& reply);

}  // namespace game::RewardApi
