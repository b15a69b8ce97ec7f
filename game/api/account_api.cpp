/*
 * Sends the requests for login, the terms of service and account transfer. Where the caller needs
 * more than success or failure of the request, the function awaits the Answer and reduces it to a
 * simpler value.
 */
#include "game/api/account_api.h"

#include <utility>

#include "game/net/analytics.h"
#include "wire/api/account.h"
#include "wire/api/backup.h"
#include "wire/api/user.h"

namespace game {

api::OutcomeOf<api::Answer<wire::ResponseAccountLogin>> AccountApi::Login(std::string account_token,
                                                                          wire::Id<wire::Account> id) {
  // Worked out before the request, because the token is moved into it.
  const bool is_new = account_token.empty() && id == 0;
  const auto reply = co_await Ask<wire::ResponseAccountLogin>(
      wire::RequestAccountLogin{id, std::move(account_token)}, Cup::Hidden);
  if (is_new) {
    Analytics::SendNewPlayer();
    Analytics::SendTrackEventLevel(1);
  }
  Analytics::SendDailyUse();
  co_return reply;
}

api::Outcome UserPolicyApi::PolicyRead() {
  return Send(wire::RequestUserPolicyRead{});
}

api::OutcomeOf<std::optional<std::string>> BackupApi::Get() {
  const auto reply = co_await Ask<wire::ResponseBackupGet>(wire::RequestBackupGet{}, Cup::Hidden);
  // A refusal gives nullopt, while success without a code record gives an empty string, so callers
  // must tell the two apart.
  if (reply.code != 0) co_return std::nullopt;
  const auto code = reply ? reply->_user_backup_code : nullptr;
  co_return code ? code->_code : std::string();
}

api::Outcome BackupApi::Change(std::string password) {
  const auto reply =
      co_await Ask<wire::ResponseBackupChange>(wire::RequestBackupChange{std::move(password)}, Cup::Hidden);
  // True takes both an accepted request with a record and a positive result inside that record.
  co_return reply && reply->_result;
}

api::Outcome BackupApi::DoBackup(std::string code, std::string password) {
  const auto reply = co_await Ask<wire::ResponseBackupDoBackup>(
      wire::RequestBackupDoBackup{std::move(code), std::move(password)}, Cup::Hidden);
  co_return reply && reply->_result;
}

}  // namespace game
