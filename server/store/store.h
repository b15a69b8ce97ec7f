#pragma once
// Stores the rows of all players. Each User… record has a table, generated from its definition, with the
// player's id as the first column.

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
  // Creates missing tables and columns. New ids are at least the current time in seconds, so that ids aren't
  // reused if the database was lost or replaced by an older copy; games remember them.
  Store(Database& database, base::DateTime now);

  // Loads the player's rows, ordered by id: fills each record that `next` returns.
  void Load(const wire::Type& type, uint64_t player, const std::function<void*()>& next);
  // Writes a row, replacing the one with the same id if there is one.
  void Save(const wire::Type& type, uint64_t player, const void* row);
  void Remove(const wire::Type& type, uint64_t player, uint64_t id);

  // The player with this ID (`user_token`), or 0.
  uint64_t PlayerWithToken(const std::string& token);
  // The players who logged in most recently, of those who have finished the first steps.
  std::vector<uint64_t> NewestPlayers(int32_t most);

  // Returns an id that no player's row has ever had.
  uint64_t NewId() { return next_id_++; }
  // Saves which ids are taken. Call it at the end of each transaction.
  void KeepIds();

 private:
  // The SQL statements of one table.
  struct Table {
    std::string load, save, remove;
  };
  Table MakeTable(const wire::Type& type);

  Database& database_;
  uint64_t next_id_ = 0, kept_id_ = 0;
  std::unordered_map<const wire::Type*, Table> tables_;
};

}  // namespace server
