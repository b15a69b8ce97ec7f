#pragma once
// Presents. When these functions return, the contents belong to the player and the present box is up to date.

#include "game/api/api_base.h"
#include "wire/list.h"

namespace game::RewardApi {

using namespace api;

Outcome GetList(Cup cup);

// The presents that were received; absent if the server refused.
using Received = wire::List<wire::UserPresentbox>;
OutcomeOf<Received> ReceiveFromPresentBox(wire::Id<wire::UserPresentbox> present);
OutcomeOf<Received> ReceiveAllFromPresentBox();

}  // namespace game::RewardApi
