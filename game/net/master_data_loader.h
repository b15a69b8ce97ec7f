#pragma once
// Loading the master data.

#include <filesystem>
#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"
#include "wire/list.h"

namespace wire {
class Type;
}

namespace game {

// Loads the tables that the server lists, from this machine's cache or from the server. They are then
// available through state/tables/master.h, until the program ends or the server changes them.
class MasterDataLoader : public Component {
 public:
  // Sets which tables there are, and where: `base_url`/Card.dat. Skips names that the game doesn't know.
  // Cancels a running BootLoad.
  void Init(std::string base_url, const wire::List<std::string>& file_list);
  // How many tables BootLoad loads.
  int Count() const { return static_cast<int>(tables_.size()); }

  // Removes tables that the server has changed, so that they are downloaded again.
  void ClearLocalCaches(const wire::List<std::string>& names);

  // Loads all tables and calls `did_one` after each. False if the player has given up; the next call then
  // fetches only what is missing. Another call cancels this one.
  Outcome BootLoad(std::function<void()> did_one = {});

  // Loads one table from the cache, at once and without the server. False if the cache lacks it.
  static bool LocalLoad(const wire::Type& table);
  // The path of a table in the cache, for the current server.
  static std::filesystem::path CachePath(const wire::Type& table);
  // Deletes the whole cache, including that of other servers.
  static void RemoveMasterData();

 private:
  struct Table {
    const wire::Type* type;
    bool loaded = false;
  };

  RoutineOf<bool> Load(std::function<void()> did_one);
  Routine LoadFromCache(size_t index, std::shared_ptr<int> reading, std::function<void()> did_one);

  std::string server_, base_url_;
  std::vector<Table> tables_;
};

MasterDataLoader& TheMasterDataLoader();

}  // namespace game
