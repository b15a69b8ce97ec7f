#pragma once
// Who may play as whom. All tables that hold more than rows of the wire stand here.

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

#include "base/ticks.h"
#include "server/store/database.h"

namespace server {

// One phone's right to be a player.
struct AccountKey {
  uint64_t id = 0;
  uint64_t player = 0;
  std::string token_digest;
  bool moved = false;  // to another phone
};

// From a login to the next one of the same account. Each reply carries a number, higher than the last, which
// the game sends back with its next request. After a lost reply it repeats the request, with the old number.
struct Session {
  std::string token_digest;
  uint64_t account = 0;
  uint64_t player = 0;
  base::DateTime login;

  // The last request that changed something, and its answer.
  int64_t last_number = 0;
  std::string last_request;  // digest
  int32_t last_code = 0;
  std::string last_records;
};

// A player's code for moving to another phone.
struct Transfer {
  std::string code;
  uint64_t account = 0;  // where it was made
  std::string password_hash;
  int32_t wrong_tries = 0;
  base::DateTime last_try;
};

class Accounts {
 public:
  explicit Accounts(Database& database);

  // By which games know this server, wherever it listens: made with the database, and never changed.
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
  // In the place of the account's old one.
  void SaveTransfer(const Transfer& transfer);
  void RemoveTransfer(const Transfer& transfer);

  // Notes a purchase in the phone's store. False if it is noted already, by whomever.
  bool TakePurchase(std::string_view transaction, uint64_t player);

 private:
  Database& database_;
};

}  // namespace server
