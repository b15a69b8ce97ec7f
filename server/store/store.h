#pragma once
// Where the rows of all players lie: a table for each User… structure of the wire, made from its description,
// with the player whose row it is in front.

#include <cstdint>
#include <functional>
#include <string>
#include <unordered_map>
#include <vector>

#include "base/ticks.h"
#include "server/store/database.h"
#include "wire/type.h"

namespace server {

class Store {
 public:
  // Makes missing tables and columns. Ids go on from the present second at least, so that none comes again
  // that was given before the database was lost, or an older copy put in its place: games remember them.
  Store(Database& database, base::DateTime now);

  // Hands out the player's rows in the order of their ids: fills each record that `next` returns.
  void Load(const wire::Type& type, uint64_t player, const std::function<void*()>& next);
  // Writes a row in the place of the one with its id, if there is one.
  void Save(const wire::Type& type, uint64_t player, const void* row);
  void Remove(const wire::Type& type, uint64_t player, uint64_t id);

  // The player with this ID (`user_token`), 0 if nobody has it.
  uint64_t PlayerWithToken(const std::string& token);
  // The players who came last, of those who have the first steps behind them.
  std::vector<uint64_t> NewestPlayers(int32_t most);

  // An id that no row of any player has or had.
  uint64_t NewId() { return next_id_++; }
  // Remembers which ids are taken. Belongs at the end of each transaction.
  void KeepIds();

 private:
  // The statements of one table.
  struct Table {
    std::string load, save, remove;
  };
  Table MakeTable(const wire::Type& type);

  Database& database_;
  uint64_t next_id_ = 0, kept_id_ = 0;
  std::unordered_map<const wire::Type*, Table> tables_;
};

}  // namespace server
