#pragma once
// How the master data comes into memory.

#include <filesystem>
#include <functional>
#include <string>
#include <vector>

#include "engine/object/component.h"
#include "game/names.h"
#include "wire/list.h"

namespace wire {
class Type;
}

namespace game {

// Loads the tables that the server names: from this machine's cache, or else from the server. Afterwards
// they are found through state/tables/master.h. What is in memory stays there until the program ends or the
// server has changed it.
class MasterDataManager : public Component {
 public:
  static MasterDataManager& Inst();

  // Which tables there are, and where: `base_url`/Card.dat. Names that the game doesn't know are passed over.
  // A BootLoad that still runs ends without a word.
  void Init(std::string base_url, const wire::List<std::string>& file_list);
  // How many tables BootLoad will bring.
  int Count() const { return static_cast<int>(tables_.size()); }

  // The server has changed these: they will be downloaded again.
  void ClearLocalCaches(const wire::List<std::string>& names);

  // Brings all tables; `did_one` runs for each that is there. False: the player has given up, and the next
  // call fetches only what is missing. Another call ends this one without a word, too.
  Outcome BootLoad(std::function<void()> did_one = {});

  // One table as the cache has it, at once and without the server, before the others are loaded. False if the
  // cache lacks it.
  static bool LocalLoad(const wire::Type& table);
  // Where the cache keeps a table, as the present server has it.
  static std::filesystem::path CachePath(const wire::Type& table);
  // Deletes the whole cache, also that of other servers.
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

}  // namespace game
