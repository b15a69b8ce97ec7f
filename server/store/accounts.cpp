/*
 * Keeps the server's id, accounts, sessions, transfer codes and purchases in SQL tables, which the
 * constructor creates before a method needs them. The Find methods turn a row into a struct, or
 * return nullopt if there is none. The Save methods write the whole struct, so a caller who
 * changes one field must pass the others along. The code here takes no lock and opens no
 * transaction, although BeginSession and TakePurchase run two statements each.
 */
#include "server/store/accounts.h"

#include "base/digest.h"
#include "server/store/secrets.h"

namespace server {
namespace {

// Runs at every start and leaves existing tables as they are, so a column changed here doesn't
// reach a database that already exists. The inserts into `session` and `purchase` name no columns:
// they depend on this order.
constexpr const char* kTables[] = {
    "CREATE TABLE IF NOT EXISTS server (id TEXT NOT NULL)",
    "CREATE TABLE IF NOT EXISTS account (id INTEGER PRIMARY KEY, player INTEGER NOT NULL,"
    " token_digest TEXT NOT NULL, moved INTEGER NOT NULL)",
    "CREATE TABLE IF NOT EXISTS session (token_digest TEXT PRIMARY KEY, account INTEGER NOT NULL,"
    " player INTEGER NOT NULL, login INTEGER NOT NULL, last_number INTEGER NOT NULL, last_request TEXT NOT "
    "NULL,"
    " last_code INTEGER NOT NULL, last_records TEXT NOT NULL) WITHOUT ROWID",
    "CREATE INDEX IF NOT EXISTS session_account ON session (account)",
    "CREATE TABLE IF NOT EXISTS transfer (account INTEGER PRIMARY KEY, code TEXT NOT NULL UNIQUE,"
    " password_hash TEXT NOT NULL, wrong_tries INTEGER NOT NULL, last_try INTEGER NOT NULL)",
    "CREATE TABLE IF NOT EXISTS purchase (number TEXT PRIMARY KEY, player INTEGER NOT NULL) WITHOUT ROWID",
};

// The database's integers are signed, so ids are stored with the same 64 bits: 2^64 - 1 becomes
// -1, and Id() turns it back.
int64_t Signed(uint64_t id) {
  return static_cast<int64_t>(id);
}
uint64_t Id(const Query& row, int column) {
  return static_cast<uint64_t>(row.Number(column));
}

// Expects the columns in the order code, account, password_hash, wrong_tries, last_try. At most
// one row can match, because code and account are both unique.
std::optional<Transfer> ReadTransfer(Query row) {
  if (!row.Next()) return std::nullopt;
  return Transfer{.code = std::string(row.Text(0)),
                  .account = Id(row, 1),
                  .password_hash = std::string(row.Text(2)),
                  .wrong_tries = static_cast<int32_t>(row.Number(3)),
                  .last_try = {row.Number(4)}};
}

}  // namespace

Accounts::Accounts(Database& database) : database_(database) {
  for (const char* table : kTables) database_.Do(table);
  // A token is drawn at each start, but stored only while the table is empty, so the id outlasts
  // restarts.
  database_.Do("INSERT INTO server SELECT ? WHERE NOT EXISTS (SELECT 1 FROM server)", NewToken());
}

std::string Accounts::ServerId() {
  Query row = database_.Ask("SELECT id FROM server");
  // Needs no check, because the constructor has made sure of a row.
  row.Next();
  return std::string(row.Text(0));
}

std::optional<AccountKey> Accounts::FindAccount(uint64_t id) {
  Query row = database_.Ask("SELECT player, token_digest, moved FROM account WHERE id = ?", Signed(id));
  if (!row.Next()) return std::nullopt;
  return AccountKey{id, Id(row, 0), std::string(row.Text(1)), row.Number(2) != 0};
}

void Accounts::SaveAccount(const AccountKey& account) {
  database_.Do("INSERT OR REPLACE INTO account (id, player, token_digest, moved) VALUES (?, ?, ?, ?)",
               Signed(account.id), Signed(account.player), account.token_digest, int64_t{account.moved});
}

std::optional<Session> Accounts::FindSession(std::string_view token) {
  Session session{.token_digest = base::Digest(token)};
  Query row = database_.Ask(
      "SELECT account, player, login, last_number, last_request, last_code, last_records FROM session"
      " WHERE token_digest = ?",
      session.token_digest);
  if (!row.Next()) return std::nullopt;
  session.account = Id(row, 0);
  session.player = Id(row, 1);
  session.login = {row.Number(2)};
  session.last_number = row.Number(3);
  session.last_request = row.Text(4);
  session.last_code = static_cast<int32_t>(row.Number(5));
  session.last_records = row.Text(6);
  return session;
}

void Accounts::BeginSession(const Session& session) {
  // A session's key is its token's digest, so saving one with a new token wouldn't replace the
  // account's old ones.
  EndSessions(session.account);
  SaveSession(session);
}

void Accounts::EndSessions(uint64_t account) {
  database_.Do("DELETE FROM session WHERE account = ?", Signed(account));
}

// Also inserts a row that is gone: saving a Session kept from before EndSessions would revive it.
void Accounts::SaveSession(const Session& session) {
  database_.Do("INSERT OR REPLACE INTO session VALUES (?, ?, ?, ?, ?, ?, ?, ?)", session.token_digest,
               Signed(session.account), Signed(session.player), session.login.ticks, session.last_number,
               session.last_request, int64_t{session.last_code}, session.last_records);
}

std::optional<Transfer> Accounts::FindTransfer(std::string_view code) {
  return ReadTransfer(database_.Ask(
      "SELECT code, account, password_hash, wrong_tries, last_try FROM transfer WHERE code = ?", code));
}

std::optional<Transfer> Accounts::FindTransferOf(uint64_t account) {
  return ReadTransfer(database_.Ask(
      "SELECT code, account, password_hash, wrong_tries, last_try FROM transfer WHERE account = ?",
      Signed(account)));
}

// A row gives way if it has the same account or the same code, so a code in use by another account
// would displace that account's transfer.
void Accounts::SaveTransfer(const Transfer& transfer) {
  database_.Do(
      "INSERT OR REPLACE INTO transfer (code, account, password_hash, wrong_tries, last_try) VALUES (?, ?, "
      "?, ?, ?)",
      transfer.code, Signed(transfer.account), transfer.password_hash, int64_t{transfer.wrong_tries},
      transfer.last_try.ticks);
}

void Accounts::RemoveTransfer(const Transfer& transfer) {
  database_.Do("DELETE FROM transfer WHERE account = ?", Signed(transfer.account));
}

bool Accounts::TakePurchase(std::string_view transaction, uint64_t player) {
  // Looks first, because inserting a known number again would violate the primary key.
  if (database_.Ask("SELECT 1 FROM purchase WHERE number = ?", transaction).Next()) return false;
  database_.Do("INSERT INTO purchase VALUES (?, ?)", transaction, Signed(player));
  return true;
}

}  // namespace server
