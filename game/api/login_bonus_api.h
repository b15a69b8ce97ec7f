#pragma once
// Login bonuses.

#include <memory>

#include "game/api/api_base.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game::LoginBonusApi {

using namespace api;

// Null if the server sent none.
OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> GetList();

}  // namespace game::LoginBonusApi
