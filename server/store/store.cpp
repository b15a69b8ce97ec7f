/*
 * Keeps players' records in SQLite tables derived from the field lists of the wire types. The
 * constructor creates or extends a table for each suitable type and keeps its statements in
 * `tables_`, where Load, Save and Remove look them up. Values are matched to columns by position
 * alone: MakeTable, Put and Take all follow the order of Fields. Only the constructor opens a
 * transaction here.
 */
#include "server/store/store.h"

#include <fmt/format.h>
#include <fmt/ranges.h>

#include <algorithm>
#include <concepts>
#include <set>
#include <string_view>
#include <type_traits>
#include <vector>

#include "base/text.h"
#include "wire/visit.h"

namespace server {
namespace {

using wire::Field;
using wire::Kind;

// Must agree with Put and Take below. Dates and durations are stored as ticks and fall under the
// default, so a new kind that is stored as text needs a case here.
std::string_view ColumnType(Kind kind) {
  switch (kind) {
    case Kind::F32:
      return "REAL";
    case Kind::Text:
    case Kind::Numbers:
    case Kind::Texts:
      return "TEXT";
    default:
      return "INTEGER";
  }
}

// How values of each type are stored in their column.
void Put(Query& query, std::integral auto number) {
  // A uint64_t beyond the range of int64_t is stored as a negative number, the largest one as -1,
  // and the cast in Take restores it.
  query.Bind(static_cast<int64_t>(number));
}
void Put(Query& query, float number) {
  query.Bind(double{number});
}
void Put(Query& query, const std::string& text) {
  query.Bind(std::string_view(text));
}
void Put(Query& query, base::DateTime time) {
  query.Bind(time.ticks);
}
void Put(Query& query, base::Duration duration) {
  query.Bind(duration.ticks);
}
void Put(Query& query, const wire::List<uint64_t>& numbers) {
  // The numbers 7 and 12 become "7,12".
  query.Bind(std::string_view(fmt::format("{}", fmt::join(numbers.begin(), numbers.end(), ","))));
}

void Take(const Query& query, int column, std::integral auto& number) {
  number = static_cast<std::remove_reference_t<decltype(number)>>(query.Number(column));
}
void Take(const Query& query, int column, float& number) {
  number = static_cast<float>(query.Real(column));
}
void Take(const Query& query, int column, std::string& text) {
  text = query.Text(column);
}
void Take(const Query& query, int column, base::DateTime& time) {
  time.ticks = query.Number(column);
}
void Take(const Query& query, int column, base::Duration& duration) {
  duration.ticks = query.Number(column);
}
void Take(const Query& query, int column, wire::List<uint64_t>& numbers) {
  numbers.clear();
  // An empty text is an empty list and must not reach ReadNumber, where a piece that can't be read
  // counts as 0.
  if (query.Text(column).empty()) return;
  for (std::string_view piece : base::Split(query.Text(column), ',')) {
    numbers.push_back(base::ReadNumber<uint64_t>(piece).value_or(0));
  }
}

// Players' rows contain neither other records nor lists of texts.
void Put(Query& query, const wire::List<std::string>&) {
  // Something must be bound even so: without it, all later values would move one column to the
  // left.
  query.Bind(std::string_view());
}
void Put(Query& query, const wire::NestedRecords&) {
  query.Bind(std::string_view());
}
void Take(const Query&, int, wire::List<std::string>&) {}
void Take(const Query&, int, const wire::NestedRecords&) {}

}  // namespace

Store::Store(Database& database, base::DateTime now) : database_(database) {
  // Covers all steps up to Commit, so a failure halfway leaves the tables as they were.
  Transaction transaction(database_);
  // Starts at 1001 at least, because 1 and 100 have a special meaning for the game.
  database_.Do("CREATE TABLE IF NOT EXISTS next_id (id INTEGER NOT NULL)");
  // Inserts only into an empty table, which therefore keeps a single row.
  database_.Do("INSERT INTO next_id SELECT ? WHERE NOT EXISTS (SELECT 1 FROM next_id)",
               std::max<int64_t>(now.ToUnix(), 1001));
  {
    Query id = database_.Ask("SELECT id FROM next_id");
    id.Next();
    kept_id_ = static_cast<uint64_t>(id.Number(0));
    // Continues from the clock or the kept id, whichever is higher: 5000 kept and a clock at
    // 1700000000 give 1700000000. If the clock was set back, the kept id wins. A time before 1970
    // counts as 0, since the cast would make it huge.
    next_id_ = std::max(kept_id_, static_cast<uint64_t>(std::max<int64_t>(now.ToUnix(), 0)));
  }
  for (const wire::Type& type : wire::AllTypes()) {
    const bool owned = type.Role() == wire::Role::Structure && type.Name().starts_with("User");
    // The id is required because it is part of each table's primary key. Types are told apart by
    // their address.
    if (owned && type.Find("id")) tables_.emplace(&type, MakeTable(type));
  }
  // Has to follow the loop, which creates the "User" table.
  database_.Do("CREATE INDEX IF NOT EXISTS user_by_token ON \"User\" (user_token)");
  // For NewestPlayers: there may be any number of cafés that somebody has begun and left.
  database_.Do(
      "CREATE INDEX IF NOT EXISTS user_past_first_steps ON \"User\" (player) WHERE "
      "first_tutorial_finished_flag");
  transaction.Commit();
}

Store::Table Store::MakeTable(const wire::Type& type) {
  const std::string_view name = type.Name();
  std::vector<std::string> keys, columns;
  for (const Field& field : type.Fields()) {
    keys.push_back(fmt::format("\"{}\"", field.key));
    columns.push_back(fmt::format("{} {}", keys.back(), ColumnType(field.kind)));
  }
  // WITHOUT ROWID, so that a player's rows are stored together.
  database_.Do(fmt::format(
      "CREATE TABLE IF NOT EXISTS \"{}\" (player INTEGER, {}, PRIMARY KEY (player, id)) WITHOUT ROWID", name,
      fmt::join(columns, ", ")));
  // Tables from before a field was added lack its column.
  std::set<std::string, std::less<>> there;
  // Column 1 of table_info is the name.
  for (Query info = database_.Ask(fmt::format("PRAGMA table_info(\"{}\")", name)); info.Next();) {
    there.emplace(info.Text(1));
  }
  for (size_t i = 0; i < keys.size(); ++i) {
    if (there.contains(type.Fields()[i].key)) continue;
    // Existing rows get NULL here, which Take reads as 0 or an empty text. The new column goes
    // last in the table, so the statements below name their columns instead of relying on the
    // table's order.
    database_.Do(fmt::format("ALTER TABLE \"{}\" ADD COLUMN {}", name, columns[i]));
  }

  const std::string all = fmt::format("{}", fmt::join(keys, ", "));
  // Three fields give ", ?, ?, ?", which follows the question mark of the player.
  const std::string places = base::Replace(std::string(keys.size(), '?'), "?", ", ?");
  // Rows promises results ordered by id, and gets that order from this query. Saving replaces the
  // row with the same player and id, if there is one.
  return {.load = fmt::format("SELECT {} FROM \"{}\" WHERE player = ? ORDER BY id", all, name),
          .save = fmt::format("INSERT OR REPLACE INTO \"{}\" (player, {}) VALUES (?{})", name, all, places),
          .remove = fmt::format("DELETE FROM \"{}\" WHERE player = ? AND id = ?", name)};
}

void Store::Load(const wire::Type& type, uint64_t player, const std::function<void*()>& next) {
  Query query = database_.Ask(tables_.at(&type).load, static_cast<int64_t>(player));
  while (query.Next()) {
    void* row = next();
    int column = 0;
    for (const Field& field : type.Fields()) {
      // The column is counted even for fields whose Take does nothing, which keeps the following
      // ones aligned.
      wire::VisitField(field, row, [&](auto&& value) { Take(query, column++, value); });
    }
  }
}

void Store::Save(const wire::Type& type, uint64_t player, const void* row) {
  Query query = database_.Ask(tables_.at(&type).save, static_cast<int64_t>(player));
  for (const Field& field : type.Fields()) {
    wire::VisitField(field, row, [&](const auto& value) { Put(query, value); });
  }
  // Binding alone writes nothing; this step runs the statement.
  query.Next();
}

void Store::Remove(const wire::Type& type, uint64_t player, uint64_t id) {
  database_.Do(tables_.at(&type).remove, static_cast<int64_t>(player), static_cast<int64_t>(id));
}

uint64_t Store::PlayerWithToken(const std::string& token) {
  Query query = database_.Ask("SELECT player FROM \"User\" WHERE user_token = ?", std::string_view(token));
  // 0 means that no player has this token.
  return query.Next() ? static_cast<uint64_t>(query.Number(0)) : 0;
}

std::vector<uint64_t> Store::NewestPlayers(int32_t most) {
  // The condition repeats that of the index user_past_first_steps, so that SQLite can use it and
  // stop after `most` entries. Newest means the highest player id.
  Query query = database_.Ask(
      "SELECT player FROM \"User\" WHERE first_tutorial_finished_flag ORDER BY player DESC LIMIT ?",
      int64_t{most});
  std::vector<uint64_t> players;
  while (query.Next()) players.push_back(static_cast<uint64_t>(query.Number(0)));
  return players;
}

void Store::KeepIds() {
  if (kept_id_ == next_id_) return;
  // Needs no WHERE, as the table has one row.
  database_.Do("UPDATE next_id SET id = ?", static_cast<int64_t>(next_id_));
  kept_id_ = next_id_;
}

}  // namespace server
