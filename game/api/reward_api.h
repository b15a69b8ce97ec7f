#pragma once
// Presents. What they bring is the player's by the time that these functions end, and the present box is up
// to date.

#include "game/api/api_base.h"
#include "wire/list.h"

namespace game::RewardApi {

using namespace api;

Outcome GetList(Cup cup);

// What has been received; absent if the server refuses.
using Received = wire::List<wire::UserPresentbox>;
OutcomeOf<Received> ReceiveFromPresentBox(wire::Id<wire::UserPresentbox> present);
OutcomeOf<Received> ReceiveAllFromPresentBox();

}  // namespace game::RewardApi
