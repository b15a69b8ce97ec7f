#pragma once
// Who the player is.

#include <string>

#include "game/api/api_base.h"

namespace game {

namespace AccountApi {

using namespace api;

// Logs in; without a token and an id the server makes a new account. The callback gets the reply as it is:
// some result codes are for the title to answer.
Outcome Login(std::string account_token, uint64_t account_id, NetManager::Callback callback = {});

}  // namespace AccountApi

namespace UserPolicyApi {

using namespace api;

// The player agrees to the present terms of service. Only success calls back.
Outcome PolicyRead(Done did_end = {});

}  // namespace UserPolicyApi

// Taking the account along to another machine.
namespace BackupApi {

using namespace api;

// The code that names this account there. Only success calls back.
Outcome Get(std::function<void(const std::string& code)> did_end = {});

// Sets the password that goes with it; takes an account over by code and password. The message is for the
// player.
using DidTry = std::function<void(bool is_ok, const std::string& message)>;
Outcome Change(std::string password, DidTry did_end = {});
Outcome DoBackup(std::string code, std::string password, DidTry did_end = {});

}  // namespace BackupApi

}  // namespace game
