/*
 * Declares the messages that fetch and change what avatars wear. Request and reply share a number,
 * and costumes worn travel in other records than costumes owned.
 */
#pragma once
// The player's avatar.

#include <string>

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user_avatar.h"

namespace wire {

REQUEST(RequestAvatarGet, 1601, "api/avatar/get"){};
REPLY(ResponseAvatarGet, 1601) {
  WIRE(List<UserEquipAvatarCostume>, user_equip_avatar_costume_list);
};

REQUEST(RequestAvatarGetAvatarCostume, 1602, "api/avatar/get_avatar_costume"){};
REPLY(ResponseAvatarGetAvatarCostume, 1602) {
  WIRE(List<UserAvatarCostume>, user_avatar_costume_list);
};

// Both fields are strings that hold JSON, so the lists have to be serialized before they are put
// in. The reply carries the worn and the owned costumes together.
REQUEST(RequestAvatarSet, 1603, "api/avatar/set") {
  WIRE(std::string, user_avatar_costume_set_data);  // JSON: [{"avatar_costume_id":3},…]
  WIRE(std::string, change_log_data);               // JSON: [3,4], costumes that the player has looked at
};
REPLY(ResponseAvatarSet, 1603) {
  WIRE(List<UserEquipAvatarCostume>, user_equip_avatar_costume_list);
  WIRE(List<UserAvatarCostume>, user_avatar_costume_list);
};

REQUEST(RequestAvatarGetOther, 1604, "api/avatar/get_other") {
  WIRE(Id<struct User>, target_user_id);
};
REPLY(ResponseAvatarGetOther, 1604) {
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

// Has the same number and element type as ResponseAvatarGetAvatarCostume, but another field name.
UNMAPPED_REPLY(ResponseAvatarGetHasAvatarCostume, 1602) {
  WIRE(List<UserAvatarCostume>, user_has_avatar_costume_list);
};

}  // namespace wire
