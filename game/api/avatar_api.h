#pragma once
// The costumes of the player's avatar.

#include <memory>
#include <string>
#include <vector>

#include "game/api/api_base.h"

namespace wire {
struct AvatarCostume;
struct UserEquipAvatarCostume;
}  // namespace wire

namespace game::AvatarApi {

using namespace api;

using Worn = std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>;

Outcome Get();
Outcome GetAvatarCostume();
// Puts on `equipped`, which may be empty. `seen`: costumes that the player has looked at, so that they aren't
// new any more.
Outcome Set(const Worn& equipped, const std::vector<wire::Id<wire::AvatarCostume>>& seen);

// The costumes in the format of requests: [{"avatar_costume_id":1201},…]
std::string ToJson(const Worn& equipped);

}  // namespace game::AvatarApi
