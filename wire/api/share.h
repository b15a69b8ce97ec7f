/*
 * Declares the one call that reports a share; its reply tells by a flag whether friend points were
 * added.
 */
#pragma once
// Sharing.

#include <memory>

#include "wire/record.h"
#include "wire/structures/user.h"
#include "wire/structures/user_friends.h"

namespace wire {

REQUEST(RequestShareAdd, 2301, "api/share/add"){};
REPLY(ResponseShareAdd, 2301) {
  WIRE(bool, is_added_friend_point);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserShare>, user_share_data);
};

}  // namespace wire
