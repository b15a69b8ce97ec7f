#pragma once
// The player's account.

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

// Logs in. Without a token and an id, the server creates a new account. The title screen handles some of the
// result codes itself.
OutcomeOf<api::Answer<wire::ResponseAccountLogin>> Login(std::string account_token,
                                                         wire::Id<wire::Account> id);

}  // namespace AccountApi

namespace UserPolicyApi {

using namespace api;

// The player accepts the current terms of service.
Outcome PolicyRead();

}  // namespace UserPolicyApi

// Transferring the account to another machine.
namespace BackupApi {

using namespace api;

// The code for transferring this account; nullopt if the server refused.
OutcomeOf<std::optional<std::string>> Get();
// Sets the password that belongs to the code.
Outcome Change(std::string password);
// Takes over an account from another machine, by its code and password.
Outcome DoBackup(std::string code, std::string password);

}  // namespace BackupApi

}  // namespace game
