/*
 * Wraps one SQLite connection. Ask finds or prepares a statement and lends it to a Query, which
 * binds values, steps through the rows, and resets the statement at its end so that the cached one
 * can be used again. Failed SQLite calls end in Fail, which turns the connection's last error into
 * an exception. A Transaction brackets calls on the same connection and rolls them back unless
 * Commit succeeded.
 */
#include "server/store/database.h"

#include <fmt/format.h>

#include <limits>
#include <system_error>

namespace server {
namespace {

constexpr int kPatience = 2000;   // milliseconds
constexpr int kPagesAtOnce = 50;  // 200 KB

// Reads the connection's last error, so call it before any other call on that connection replaces
// the error.
[[noreturn]] void Fail(sqlite3* connection) {
  if (sqlite3_errcode(connection) == SQLITE_BUSY) {
    throw DatabaseInUse(fmt::format("{} is open in another program. Close that one, and start again.",
                                    sqlite3_db_filename(connection, "main")));
  }
  const std::string error = fmt::format("database: {}", sqlite3_errmsg(connection));
  // A failed write shares its primary code with other I/O errors; only the extended code tells
  // them apart.
  const bool cant_write = sqlite3_extended_errcode(connection) == SQLITE_IOERR_WRITE;  // a quota, for example
  if (cant_write || sqlite3_errcode(connection) == SQLITE_FULL) throw DiskFull(error);
  throw std::runtime_error(error);
}

void Check(int result, sqlite3_stmt* statement) {
  if (result != SQLITE_OK) Fail(sqlite3_db_handle(statement));
}

}  // namespace

uintmax_t FreeSpace(const std::filesystem::path& file) {
  std::error_code unknown;  // then it counts as unlimited, too
  const auto disk = std::filesystem::space(file, unknown);
  // On an error, `space` sets its members to the largest uintmax_t, so only a capacity of 0 needs
  // a case of its own.
  return disk.capacity == 0 ? std::numeric_limits<uintmax_t>::max() : disk.available;
}

Query::~Query() {
  // Moving a Query leaves null behind. The old object must not reset a statement that the new one
  // is using.
  if (!statement_) return;
  sqlite3_reset(statement_);
  sqlite3_clear_bindings(statement_);
}

Query& Query::Bind(int64_t number) {
  // SQLite counts parameters from 1, hence the increment comes first. A value too many is an error
  // and throws; a missing one stays NULL.
  Check(sqlite3_bind_int64(statement_, ++bound_, number), statement_);
  return *this;
}

Query& Query::Bind(double number) {
  Check(sqlite3_bind_double(statement_, ++bound_, number), statement_);
  return *this;
}

Query& Query::Bind(std::string_view text) {
  // A null pointer would be bound as NULL, not as an empty text.
  const char* data = text.data() ? text.data() : "";
  // SQLITE_TRANSIENT makes SQLite copy the text, so a caller may pass a temporary that is gone
  // before Next.
  Check(sqlite3_bind_text64(statement_, ++bound_, data, text.size(), SQLITE_TRANSIENT, SQLITE_UTF8),
        statement_);
  return *this;
}

bool Query::Next() {
  const int result = sqlite3_step(statement_);
  if (result == SQLITE_ROW) return true;
  if (result != SQLITE_DONE) Fail(sqlite3_db_handle(statement_));
  return false;
}

int64_t Query::Number(int column) const {
  return sqlite3_column_int64(statement_, column);
}

double Query::Real(int column) const {
  return sqlite3_column_double(statement_, column);
}

std::string_view Query::Text(int column) const {
  const auto* text = reinterpret_cast<const char*>(sqlite3_column_text(statement_, column));
  // The length is asked for after the text, because reading the text may convert the value and
  // change its size. NULL becomes an empty text.
  return {text ? text : "", static_cast<size_t>(sqlite3_column_bytes(statement_, column))};
}

Database::Database(const std::filesystem::path& file) {
  sqlite3* connection = nullptr;
  const std::string name = file.empty() ? ":memory:" : file.string();
  const int result = sqlite3_open(name.c_str(), &connection);
  // SQLite may return a connection even if opening failed. Taking ownership before the check
  // closes it when Fail throws.
  connection_.reset(connection);
  if (result != SQLITE_OK) Fail(connection);
  sqlite3_busy_timeout(connection, kPatience);
  for (const char* setting : {
           "PRAGMA locking_mode = EXCLUSIVE",
           // Everything that was answered survives a crash of the program; only a power cut may lose the last
           // seconds.
           "PRAGMA journal_mode = WAL",
           "PRAGMA synchronous = NORMAL",
           // Checkpoints wait for the disk, so they are rare (every 32 MB) and happen at the end.
           "PRAGMA wal_autocheckpoint = 8000",
       }) {
    if (sqlite3_exec(connection, setting, nullptr, nullptr, nullptr) != SQLITE_OK) Fail(connection);
  }
}

Query Database::Ask(std::string_view sql) {
  // The whole SQL text is the key, so two Queries with the same text share one statement and must
  // not be alive at once. If preparing fails, the entry stays null and the next call tries again.
  auto& statement = statements_[std::string(sql)];
  if (!statement) {
    sqlite3_stmt* prepared = nullptr;
    const int result = sqlite3_prepare_v3(connection_.get(), sql.data(), static_cast<int>(sql.size()),
                                          SQLITE_PREPARE_PERSISTENT, &prepared, nullptr);
    if (result != SQLITE_OK) Fail(connection_.get());
    statement.reset(prepared);
  }
  return Query(statement.get());
}

std::filesystem::path Database::File() const {
  const char* file = sqlite3_db_filename(connection_.get(), "main");
  return file ? file : "";
}

int64_t Database::Written() const {
  return sqlite3_total_changes64(connection_.get());
}

bool Database::CopyTo(const std::filesystem::path& file, const std::function<bool()>& pause) {
  sqlite3* connection = nullptr;
  int result = sqlite3_open(file.c_str(), &connection);
  const std::unique_ptr<sqlite3, Close> copy(connection);
  if (result != SQLITE_OK) Fail(connection);
  // Don't wait for the disk: others who need the database would wait, too.
  const char* settings = "PRAGMA journal_mode = OFF; PRAGMA synchronous = OFF";
  if (sqlite3_exec(connection, settings, nullptr, nullptr, nullptr) != SQLITE_OK) Fail(connection);
  sqlite3_backup* copying = sqlite3_backup_init(connection, "main", connection_.get(), "main");
  if (!copying) Fail(connection);
  // A step returns SQLITE_OK while pages remain. With 120 pages, the steps copy 50, 50 and 20, and
  // `pause` is called twice.
  do {
    result = sqlite3_backup_step(copying, kPagesAtOnce);
  } while (result == SQLITE_OK && pause());
  if (sqlite3_backup_finish(copying) != SQLITE_OK) Fail(connection);
  return result == SQLITE_DONE;
}

Transaction::Transaction(Database& database) : database_(database) {
  // IMMEDIATE takes the write lock now rather than at the first change. If that throws, the
  // destructor doesn't run, so there is no rollback. SQLite refuses a second BEGIN inside a
  // transaction.
  database_.Do("BEGIN IMMEDIATE");
}

Transaction::~Transaction() {
  if (!open_) return;
  try {
    database_.Do("ROLLBACK");
  } catch (const std::exception&) {
    // SQLite has already rolled back.
  }
}

void Transaction::Commit() {
  database_.Do("COMMIT");
  // Reached only if COMMIT succeeded; otherwise the destructor still rolls back.
  open_ = false;
}

}  // namespace server
