#pragma once
// What the player's avatar wears and owns.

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
// Puts these on; none to change nothing. The others are costumes that the player has looked at: they aren't
// new any more.
Outcome Set(const Worn& equipped, const std::vector<wire::Id<wire::AvatarCostume>>& seen);

// The costumes as requests name them: [{"avatar_costume_id":1201},…]
std::string ChangedPartToJson(const Worn& equipped);

}  // namespace game::AvatarApi
