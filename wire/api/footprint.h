/*
 * Describes the one exchange that lists footprints, together with the players concerned and what
 * their avatars wear, in three separate lists.
 */
#pragma once
// Footprints of visitors.

#include "wire/record.h"
#include "wire/structures/others.h"
#include "wire/structures/user_friends.h"

namespace wire {

REQUEST(RequestFootprintGetList, 2701, "api/footprint/get_list"){};
REPLY(ResponseFootprintGetList, 2701) {
  WIRE(List<UserFootprint>, user_footprint_list);
  WIRE(List<Other>, other_list);
  WIRE(List<OtherEquipAvatarCostume>, other_equip_avatar_costume_list);
};

}  // namespace wire
