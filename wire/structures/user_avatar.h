#pragma once
// What the player's avatar wears and owns.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// One costume part that the player owns.
RECORD(UserAvatarCostume) {
  WIRE(Id<struct UserAvatarCostume>, id);
  WIRE(Id<struct AvatarCostume>, avatar_costume_id);
  WIRE(bool, new_flag);  // not yet looked at
};

// The part worn in one slot of the avatar.
RECORD(UserEquipAvatarCostume) {
  WIRE(Id<struct UserEquipAvatarCostume>, id);
  WIRE(Id<struct UserAvatar>, user_avatar_id);
  WIRE(int32_t, equipable_type);  // AvatarSlot
  WIRE(Id<struct AvatarCostume>, avatar_costume_id);
};

RECORD(UserAvatar) {
  WIRE(Id<struct UserAvatar>, id);
};

}  // namespace wire
