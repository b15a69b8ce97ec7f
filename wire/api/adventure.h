/*
 * Declares two exchanges about stories: one fetches the whole list of the user's adventures, the
 * other reports one as read and gets back just that record.
 */
#pragma once
// Stories.

#include <memory>

#include "wire/record.h"
#include "wire/structures/user_progress.h"

namespace wire {

REQUEST(RequestAdventureGetList, 2501, "api/adventure/get_list"){};
REPLY(ResponseAdventureGetList, 2501) {
  WIRE(List<UserAdventure>, user_adventure_list);
};

REQUEST(RequestAdventureRead, 2502, "api/adventure/read") {
  WIRE(Id<struct Adventure>, adventure_id);
};
REPLY(ResponseAdventureRead, 2502) {
  WIRE(std::shared_ptr<UserAdventure>, user_adventure);
};

}  // namespace wire
