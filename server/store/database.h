#pragma once
// A thin wrapper around SQLite: one connection, cached statements, and values that are always bound. Errors
// of the database itself, such as a damaged file, throw.

#include <sqlite3.h>

#include <cstdint>
#include <filesystem>
#include <functional>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

namespace server {

// The bytes that are left on a file's disk. A disk without a limit, such as some in memory, is never full.
uintmax_t FreeSpace(const std::filesystem::path& file);

// A running statement, which ends when the object is destroyed.
class Query {
 public:
  explicit Query(sqlite3_stmt* statement) : statement_(statement) {}
  Query(Query&& other) : statement_(std::exchange(other.statement_, nullptr)), bound_(other.bound_) {}
  ~Query();

  // Binds the next parameter of the statement, from left to right.
  Query& Bind(int64_t number);
  Query& Bind(double number);
  Query& Bind(std::string_view text);

  // Moves to the next row of the result; returns false after the last one.
  bool Next();
  // Return a column of the row, counted from 0. A text is valid until the next call of Next.
  int64_t Number(int column) const;
  double Real(int column) const;
  std::string_view Text(int column) const;

 private:
  sqlite3_stmt* statement_;
  int bound_ = 0;
};

// Thrown if another program has the file open.
struct DatabaseInUse : std::runtime_error {
  using std::runtime_error::runtime_error;
};

// Thrown if nothing more can be written. Nothing is lost: the database works again as soon as there is room.
struct DiskFull : std::runtime_error {
  using std::runtime_error::runtime_error;
};

class Database {
 public:
  // An empty path keeps everything in memory. Waits briefly if another program is using the file, then throws
  // DatabaseInUse.
  explicit Database(const std::filesystem::path& file);

  // `sql` must be a literal of the program, never built from a player's input.
  Query Ask(std::string_view sql);
  template <typename... Values>
  Query Ask(std::string_view sql, const Values&... values) {
    Query query = Ask(sql);
    (query.Bind(values), ...);
    return query;
  }
  // The same for statements without a result.
  template <typename... Values>
  void Do(std::string_view sql, const Values&... values) {
    Ask(sql, values...).Next();
  }

  // Where it is stored; empty in memory.
  std::filesystem::path File() const;

  // The number of rows written since the start.
  int64_t Written() const;

  // Copies everything into a new file, a few pages at a time. Calls `pause` between them: others may use the
  // database meanwhile, and the copy will contain what they write. (If they roll changes back, it begins
  // anew.) Returns false if `pause` returned false, which ends the copying.
  bool CopyTo(const std::filesystem::path& file, const std::function<bool()>& pause);

 private:
  struct Close {
    void operator()(sqlite3* connection) const { sqlite3_close(connection); }
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
  };
  std::unique_ptr<sqlite3, Close> connection_;
  std::unordered_map<std::string, std::unique_ptr<sqlite3_stmt, Close>> statements_;
};

// Changes during its lifetime are kept only after Commit.
class Transaction {
 public:
  explicit Transaction(Database& database);
  ~Transaction();
  Transaction(const Transaction&) = delete;
  Transaction& operator=(const Transaction&) = delete;

  void Commit();

 private:
  Database& database_;
  bool open_ = true;
};

}  // namespace server
