#pragma once
// What the player's avatar wears and owns.

#include <string>
#include <vector>

#include "game/api/api_base.h"

namespace wire {
struct UserEquipAvatarCostume;
}

namespace game::AvatarApi {

using namespace api;

using Worn = std::vector<std::shared_ptr<wire::UserEquipAvatarCostume>>;

Outcome Get(Done did_end = {});
Outcome GetAvatarCostume(Done did_end = {});
// Puts these on; none to change nothing. The others are costumes that the player has looked at: they aren't
// new any more.
Outcome Set(const Worn& equipped, const std::vector<uint64_t>& seen_new_ids, Done did_end = {});

// The costumes as requests name them: [{"avatar_costume_id":1201},…]
std::string ChangedPartToJson(const Worn& equipped);

}  // namespace game::AvatarApi
