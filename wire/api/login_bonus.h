/*
 * Describes the one exchange that lists the user's login bonus records, without any arguments.
 */
#pragma once
// The login bonus.

#include "wire/record.h"
#include "wire/structures/user_progress.h"

namespace wire {

REQUEST(RequestLoginBonusGetList, 2401, "api/login_bonus/get_list"){};
REPLY(ResponseLoginBonusGetList, 2401) {
  WIRE(List<UserLoginBonus>, user_login_bonus_list);
};

}  // namespace wire
