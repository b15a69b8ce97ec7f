// Transfer to another phone: the old phone gets a code, the player chooses a password, and types both into
// the new phone.

#include "wire/api/backup.h"

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <string_view>

#include "server/answers/requests.h"
#include "server/store/accounts.h"
#include "server/store/secrets.h"
#include "wire/values.h"

namespace server {
namespace {

// After this many wrong passwords a code is blocked for a while.
constexpr int32_t kTries = 5;
constexpr base::Duration kRest = base::Duration::WholeSeconds(3600);

// Allows slow work with a password, unless too much of it is going on. Other players on the same thread wait
// for it, so many passwords at once must not occupy all threads.
class Turn {
 public:
  Turn() : is_free_(++taken_ <= kAtOnce) {}
  ~Turn() { --taken_; }
  Turn(const Turn&) = delete;
  Turn& operator=(const Turn&) = delete;
  explicit operator bool() const { return is_free_; }

 private:
  static constexpr int kAtOnce = 2;
  static inline std::atomic<int> taken_ = 0;
  const bool is_free_;
};

Transfer GetOrMakeTransfer(Accounts& accounts, const Player& player) {
  if (auto transfer = accounts.FindTransferOf(player.account)) return *transfer;
  const Transfer transfer{.code = NewCode(wire::values::Backup::BackupCodeSize), .account = player.account};
  accounts.SaveTransfer(transfer);
  return transfer;
}

ResponseCode CheckForm(std::string_view password) {
  if (password.empty()) return ResponseCode::BackupEmptyPassword;
  const bool plain = std::ranges::all_of(password, [](char c) {
    return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
  });
  return plain && password.size() >= 4 && password.size() <= 8 ? ResponseCode::BaseSuccess
                                                               : ResponseCode::BackupInvalidFormatPassword;
}
void RefuseForm(const std::string& password) {
  const ResponseCode code = CheckForm(password);
  RefuseIf(code != ResponseCode::BaseSuccess, code);
}

// Counts wrong passwords, even though the request is refused.
void CheckTry(Accounts& accounts, Transfer& transfer, bool is_right, base::DateTime now) {
  const bool is_recent = now - transfer.last_try < kRest && transfer.last_try - now < kRest;
  if (!is_recent) transfer.wrong_tries = 0;
  RefuseIf(transfer.wrong_tries >= kTries, ResponseCode::BaseTooManyRequest);
  if (is_right) return;
  ++transfer.wrong_tries;
  transfer.last_try = now;
  Refuse(ResponseCode::BackupInvalidPassword, [&accounts, transfer] { accounts.SaveTransfer(transfer); });
}

}  // namespace

void AddBackup(Requests& requests, Accounts& accounts, std::mutex& of_accounts) {
  requests.Add([&](Player& player, const wire::RequestBackupGet&) {
    const std::string code = GetOrMakeTransfer(accounts, player).code;
    return wire::ResponseBackupGet{std::make_shared<wire::UserBackupCode>(wire::UserBackupCode{code})};
  });

  using Result = std::optional<std::string>;  // nothing: there was no turn
  const auto hash = [](const wire::RequestBackupChange& request) -> Result {
    if (CheckForm(request._password) != ResponseCode::BaseSuccess) return "";
    const Turn turn;
    return turn ? Result(HashPassword(request._password)) : std::nullopt;
  };
  requests.Add(hash, [&](Player& player, const wire::RequestBackupChange& request, const Result& hash) {
    RefuseForm(request._password);
    RefuseIf(!hash, ResponseCode::BaseTooManyRequest);
    Transfer transfer = GetOrMakeTransfer(accounts, player);
    transfer.password_hash = *hash;
    transfer.wrong_tries = 0;
    accounts.SaveTransfer(transfer);
    return wire::ResponseBackupChange{true};
  });

  // The new phone keeps its own account, which is then connected to the old phone's player. Returns the hash
  // that matches the password, or an empty text.
  const auto compare = [&](const wire::RequestBackupDoBackup& request) -> Result {
    if (CheckForm(request._password) != ResponseCode::BaseSuccess) return "";
    std::unique_lock lock(of_accounts);
    const auto transfer = accounts.FindTransfer(request._code);
    lock.unlock();
    if (!transfer) return "";
    const Turn turn;
    if (!turn) return std::nullopt;
    return CheckPassword(request._password, transfer->password_hash) ? transfer->password_hash : "";
  };
  requests.Add(compare, [&](Player& player, const wire::RequestBackupDoBackup& request, const Result& fits) {
    RefuseForm(request._password);
    RefuseIf(!fits, ResponseCode::BaseTooManyRequest);
    auto transfer = accounts.FindTransfer(request._code);
    RefuseIf(!transfer, ResponseCode::BackupNotFoundCode);
    CheckTry(accounts, *transfer, !fits->empty() && fits == transfer->password_hash, player.now);
    auto from = accounts.FindAccount(transfer->account);
    auto to = accounts.FindAccount(player.account);
    RefuseIf(!from || from->moved, ResponseCode::BackupNotFoundOldAccount);
    RefuseIf(!to, ResponseCode::BackupNotFoundNewAccount);
    if (from->id == to->id) return wire::ResponseBackupDoBackup{true};
    to->player = from->player;
    from->moved = true;
    accounts.SaveAccount(*to);
    accounts.SaveAccount(*from);
    accounts.RemoveTransfer(*transfer);
    accounts.EndSessions(from->id);
    return wire::ResponseBackupDoBackup{true};
  });
}

}  // namespace server
