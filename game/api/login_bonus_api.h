#pragma once
// What the player gets for coming every day.

#include "game/api/api_base.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game::LoginBonusApi {

using namespace api;

// Null if the server says nothing of any.
Outcome GetList(
    std::function<void(const std::shared_ptr<wire::ResponseLoginBonusGetList>& bonuses)> did_end = {});

}  // namespace game::LoginBonusApi
