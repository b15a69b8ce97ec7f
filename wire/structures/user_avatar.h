#pragma once
// What the player's avatar wears and owns.

#include "wire/record.h"

namespace wire {

// One costume part that the player owns.
RECORD(UserAvatarCostume) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, avatar_costume_id);
  WIRE(bool, new_flag);  // "new" mark of a costume not yet looked at
};

// The part worn in one slot of the avatar.
RECORD(UserEquipAvatarCostume) {
  WIRE(uint64_t, id);                 // record id (0 in records the client builds)
  WIRE(uint64_t, user_avatar_id);     // the player's avatar id
  WIRE(int32_t, equipable_type);      // the part slot, SymbolDefine::AvatorCostume
  WIRE(uint64_t, avatar_costume_id);  // the AvatarCostume worn in that slot
};

RECORD(UserAvatar) {
  WIRE(uint64_t, id);  // the player's avatar id
};

}  // namespace wire
