#pragma once
// Accounts, sessions and transfer codes: all database tables that aren't simply rows of records.

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "base/ticks.h"
#include "server/store/database.h"

namespace server {

// A phone's access to a player.
struct AccountKey {
  uint64_t id = 0;
  uint64_t player = 0;
  std::string token_digest;
  bool moved = false;  // to another phone
};

// Lasts from a login to the next one with the same account. Each reply contains a number, higher than the
// last, which the game returns with its next request. If a reply is lost, the game repeats the request with
// the old number.
struct Session {
  std::string token_digest;
  uint64_t account = 0;
  uint64_t player = 0;
  base::DateTime login;

  // The last request that changed something, and its reply.
  int64_t last_number = 0;
  std::string last_request;  // digest
  int32_t last_code = 0;
  std::string last_records;
};

// A player's code for moving to another phone.
struct Transfer {
  std::string code;
  uint64_t account = 0;  // the account that created it
  std::string password_hash;
  int32_t wrong_tries = 0;
  base::DateTime last_try;
};

class Accounts {
 public:
  explicit Accounts(Database& database);

  // Identifies this server, whatever its address. Created with the database, and never changes.
  std::string ServerId();

  std::optional<AccountKey> FindAccount(uint64_t id);
  void SaveAccount(const AccountKey& account);

  std::optional<Session> FindSession(std::string_view token);
  // Ends the account's other sessions.
  void BeginSession(const Session& session);
  void SaveSession(const Session& session);
  void EndSessions(uint64_t account);

  std::optional<Transfer> FindTransfer(std::string_view code);
  std::optional<Transfer> FindTransferOf(uint64_t account);
  // Replaces the account's previous one.
  void SaveTransfer(const Transfer& transfer);
  void RemoveTransfer(const Transfer& transfer);

  // Records a purchase in the phone's store. Returns false if it was already recorded, for any player.
  bool TakePurchase(std::string_view transaction, uint64_t player);

 private:
  Database& database_;
};

}  // namespace server
