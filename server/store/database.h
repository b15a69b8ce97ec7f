#pragma once
// SQLite, as the server uses it: one connection, statements that are prepared once, values that are only ever
// bound. A failure of the database itself (disk full, file broken) throws.

#include <sqlite3.h>

#include <cstdint>
#include <filesystem>
#include <memory>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>

namespace server {

// A running statement. It ends with the object.
class Query {
 public:
  explicit Query(sqlite3_stmt* statement) : statement_(statement) {}
  Query(Query&& other) : statement_(std::exchange(other.statement_, nullptr)), bound_(other.bound_) {}
  ~Query();

  // The next value of the statement, from the left.
  Query& Bind(int64_t number);
  Query& Bind(double number);
  Query& Bind(std::string_view text);

  // Goes to the next row of the result; false after the last one.
  bool Next();
  // A column of the row, from 0. A text lives until the next call of Next.
  int64_t Number(int column) const;
  double Real(int column) const;
  std::string_view Text(int column) const;

 private:
  sqlite3_stmt* statement_;
  int bound_ = 0;
};

// Another program has the file open.
struct DatabaseInUse : std::runtime_error {
  using std::runtime_error::runtime_error;
};

class Database {
 public:
  // An empty path keeps everything in memory. Waits for whoever reads the file for a moment; throws
  // DatabaseInUse if that lasts.
  explicit Database(const std::filesystem::path& file);

  // `sql` is the program's own text, never made from a player's.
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

  // How many rows have been written since the start.
  int64_t Written() const;

 private:
  struct Close {
    void operator()(sqlite3* connection) const { sqlite3_close(connection); }
    void operator()(sqlite3_stmt* statement) const { sqlite3_finalize(statement); }
  };
  std::unique_ptr<sqlite3, Close> connection_;
  std::unordered_map<std::string, std::unique_ptr<sqlite3_stmt, Close>> statements_;
};

// What happens to the database while it lives stays only after Commit.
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
