#pragma once
// Who the player is.

#include <optional>
#include <string>

#include "game/api/api_base.h"

namespace wire {
struct Account;
struct ResponseAccountLogin;
}  // namespace wire

namespace game {

namespace AccountApi {

using namespace api;

// Logs in; without a token and an id the server makes a new account. Some result codes are for the title to
// answer.
OutcomeOf<api::Answer<wire::ResponseAccountLogin>> Login(std::string account_token,
                                                         wire::Id<wire::Account> id);

}  // namespace AccountApi

namespace UserPolicyApi {

using namespace api;

// The player agrees to the present terms of service.
Outcome PolicyRead();

}  // namespace UserPolicyApi

// Taking the account along to another machine.
namespace BackupApi {

using namespace api;

// The code that names this account there; nothing if the server refused.
OutcomeOf<std::optional<std::string>> Get();
// Sets the password that goes with it.
Outcome Change(std::string password);
// Takes an account over, by the code and the password from there.
Outcome DoBackup(std::string code, std::string password);

}  // namespace BackupApi

}  // namespace game
