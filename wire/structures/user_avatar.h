#pragma once
// What the player's avatar wears and owns.

#include "wire/record.h"

namespace wire {

// One costume part that the player owns.
RECORD(UserAvatarCostume) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, avatar_costume_id);
  WIRE(bool, new_flag);  // not yet looked at
};

// The part worn in one slot of the avatar.
RECORD(UserEquipAvatarCostume) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_avatar_id);
  WIRE(int32_t, equipable_type);  // SymbolDefine::AvatorCostume
  WIRE(uint64_t, avatar_costume_id);
};

RECORD(UserAvatar) {
  WIRE(uint64_t, id);
};

}  // namespace wire
