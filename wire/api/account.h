/*
 * Declares the login exchange: an account id and token go out, and the account, its user and the
 * state of the user policy come back.
 */
#pragma once
// Logging in.

#include <cstdint>
#include <memory>
#include <string>

#include "wire/record.h"
#include "wire/structures/user.h"

namespace wire {

REQUEST(RequestAccountLogin, 201, "api/account/login") {
  WIRE(Id<struct Account>, account_id);
  WIRE(std::string, account_token);
  WIRE(uint32_t, version, 121);
};
REPLY(ResponseAccountLogin, 201) {
  WIRE(std::shared_ptr<Account>, account_data);
  WIRE(std::shared_ptr<User>, user_data);
  WIRE(std::shared_ptr<UserPolicy>, user_policy_data);
  WIRE(int32_t, user_policy_version);
  // The key differs from the field's name and must keep this spelling to match the wire.
  WIRE_KEY(bool, should_redirect_judge_flag, "shouid_redirect_judge_flag");
};

}  // namespace wire
