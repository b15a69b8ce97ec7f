#pragma once
// What the player gets for coming every day.

#include "game/api/api_base.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game::LoginBonusApi {

using namespace api;

// Null if the server says nothing of any.
OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> GetList();

}  // namespace game::LoginBonusApi
