#pragma once
// Logging in.

#include "wire/record.h"
#include "wire/structures/user.h"

namespace wire {

REQUEST(RequestAccountLogin, 201, "api/account/login") {
  WIRE(uint64_t, account_id);        // the account id from the stored settings
  WIRE(std::string, account_token);  // the account token from the stored settings
  WIRE(uint32_t, version, 121);      // the client's version number
};
REPLY(ResponseAccountLogin, 201) {
  WIRE(std::shared_ptr<Account>, account_data);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserPolicy>, user_policy_data);
  WIRE(int32_t, user_policy_version);      // the version of the terms of use the server holds for the player
  WIRE(bool, shouid_redirect_judge_flag);  // true
};

}  // namespace wire
