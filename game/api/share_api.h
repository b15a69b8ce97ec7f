#pragma once
// Sharing.

#include "game/api/api_base.h"

namespace wire {
struct ResponseShareAdd;
}
namespace game::ShareApi {

using namespace api;

// Tells the server that the player has shared something. The reply says whether that has earned friend
// points.
OutcomeOf<Answer<wire::ResponseShareAdd>> Add();

}  // namespace game::ShareApi
