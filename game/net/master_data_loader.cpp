/*
 * Brings the master tables into memory. Init sets the list of tables, then BootLoad runs Load,
 * which first reads the cache on workers and then downloads what is still missing through
 * Downloads. Parsing and file access happen on workers, while state::master::Fill is called from
 * the routines. The `loaded` flags survive between calls, so a table is read again only if it
 * isn't in memory or its cache file is gone.
 */
#include "game/net/master_data_loader.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>
#include <optional>
#include <utility>

#include "base/cipher.h"
#include "base/content.h"
#include "base/files.h"
#include "base/log.h"
#include "engine/files/places.h"
#include "engine/object/global_data.h"
#include "engine/routine/worker.h"
#include "game/net/downloads.h"
#include "game/net/server_line.h"
#include "state/player/player.h"
#include "state/player/saved_login.h"
#include "state/player/user.h"
#include "state/tables/master.h"
#include "wire/form.h"
#include "wire/master_file.h"

namespace game {
namespace {

// It contains a folder for each server.
std::filesystem::path Folder() {
  return CacheFolder() / "param";
}

// The type of a table by the server's name for it, without folders and extension. Null if it is unknown.
const wire::Type* TypeOfFile(const std::string& name) {
  // A name such as tables/Card.dat is looked up as Card.
  return wire::TableType(std::filesystem::path(name).stem().string());
}

// May be called on any thread.
std::optional<state::master::AnyTable> Read(const wire::Type& type, const std::string& bytes) {
  std::string fault;
  const auto rows = wire::ReadMasterFile(type, bytes, &fault);
  if (rows) return state::master::AnyTable(type, *rows);
  base::LogError("ParamFileError: {}: {}", type.Name(), fault);
  return std::nullopt;
}

// Deletes a damaged file. May be called on any thread.
std::optional<state::master::AnyTable> ReadCache(const wire::Type& type, const std::filesystem::path& path) {
  // Without the key nothing can be read, and a good file would be taken for damaged and deleted
  // below.
  if (!base::HasMasterDataKey()) return std::nullopt;
  const auto bytes = base::ReadFile(path);
  if (!bytes) return std::nullopt;
  auto table = Read(type, *bytes);
  std::error_code ignored;
  if (!table) std::filesystem::remove(path, ignored);
  return table;
}

// The query names the player and the revision of the tables.
std::string Query() {
  const state::User& user = *state::ThePlayer().user;
  return wire::WriteDownloadQuery({._user_id = user.user_id,
                                   ._platform = ServerLine::kPlatform,
                                   ._resource_revision = user.last_revision});
}

}  // namespace

MasterDataLoader& TheMasterDataLoader() {
  return GlobalData<MasterDataLoader>();
}

void MasterDataLoader::Init(std::string base_url, const wire::List<std::string>& file_list) {
  // Running routines refer to tables_ by index, so they must end before the list is replaced.
  StopRoutines();
  std::vector<Table> before = std::exchange(tables_, {});
  // Tables of another server don't count as loaded, even if they have the same types.
  if (std::exchange(server_, state::SavedLogin::server) != state::SavedLogin::server) before.clear();
  base_url_ = std::move(base_url);
  for (const std::string& file : file_list) {
    const wire::Type* type = TypeOfFile(file);
    // Unknown names and repeated types are skipped, so a type occurs once in tables_ and its
    // pointer is not null.
    if (!type || std::ranges::find(tables_, type, &Table::type) != tables_.end()) continue;
    const auto known = std::ranges::find(before, type, &Table::type);
    tables_.push_back({type, known != before.end() && known->loaded});
  }
}

void MasterDataLoader::ClearLocalCaches(const wire::List<std::string>& names) {
  for (const std::string& name : names) {
    // An unknown name gives null, which matches no entry.
    const auto table = std::ranges::find(tables_, TypeOfFile(name), &Table::type);
    if (table == tables_.end()) continue;
    std::error_code ignored;
    // The `loaded` flag stays set. LoadFromCache notices that the file is gone, fails to read it
    // and clears the flag, which leads to the download.
    std::filesystem::remove(CachePath(*table->type), ignored);
  }
}

Outcome MasterDataLoader::BootLoad(std::function<void()> did_one) {
  StopRoutines();
  return Start(Load(std::move(did_one)));
}

RoutineOf<bool> MasterDataLoader::Load(std::function<void()> did_one) {
  while (!base::HasMasterDataKey()) {
    if (!co_await TheServerLine().AskToRetry(ServerLine::Trouble::NoKey)) co_return false;
  }
  // Each call has its own counter: a stopped routine no longer counts down, and that must not
  // block the next call.
  const auto reading = std::make_shared<int>(0);  // tables that the workers still read
  for (size_t i = 0; i < tables_.size(); ++i) Start(LoadFromCache(i, reading, did_one));
  co_await Until([reading] { return *reading == 0; });

  const std::string query = Query();
  std::vector<Downloads::File> missing;
  std::vector<size_t> places;
  // One slot for each table, so workers write to separate places. It is shared with the `keep`
  // functions because the download can outlive this routine.
  const auto fetched = std::make_shared<std::vector<state::master::AnyTable>>(tables_.size());
  for (size_t i = 0; i < tables_.size(); ++i) {
    if (tables_[i].loaded) continue;
    const auto keep = [type = tables_[i].type, path = CachePath(*tables_[i].type), fetched,
                       i](const std::string& bytes) {
      auto table = Read(*type, bytes);
      if (table) (*fetched)[i] = std::move(*table);
      // False if the bytes can't be parsed or saved, which makes Downloads fetch the file again.
      return table && base::WriteFile(path, bytes);
    };
    missing.push_back({fmt::format("{}/{}.dat?{}", base_url_, tables_[i].type->Name(), query), keep});
    places.push_back(i);
  }
  // The download continues after this routine was stopped; `reading` tells whether it was.
  const auto count = [did_one, running = std::weak_ptr(reading), counted = size_t{0}](size_t done,
                                                                                      float) mutable {
    // Several files can finish between two calls: if `done` goes from 2 to 5, did_one runs three
    // times.
    for (; counted < done; ++counted) {
      if (did_one && !running.expired()) did_one();
    }
  };
  const bool is_ok = co_await TheDownloads().Fetch(std::move(missing), count);
  for (const size_t i : places) {
    // After the player has given up, no table is filled, but finished files are already in the
    // cache. If 6 of 10 were saved, the next BootLoad reads those 6 from there and downloads 4.
    if (!is_ok) break;
    state::master::Fill(*tables_[i].type, std::move((*fetched)[i]));
    tables_[i].loaded = true;
  }
  co_return is_ok;
}

Routine MasterDataLoader::LoadFromCache(size_t index, std::shared_ptr<int> reading,
                                        std::function<void()> did_one) {
  const wire::Type* type = tables_[index].type;
  // Worked out before the worker starts, because it depends on the current server.
  const std::filesystem::path path = CachePath(*type);
  if (!tables_[index].loaded || !base::Exists(path)) {
    // Raised before the first wait, so that Load, which waits for zero, takes this table into
    // account.
    ++*reading;
    std::optional<state::master::AnyTable> table =
        co_await OnWorker([type, path] { return ReadCache(*type, path); });
    --*reading;
    tables_[index].loaded = table.has_value();
    if (table) state::master::Fill(*type, std::move(*table));
  }
  // A table that isn't loaded here is reported later by the download's progress, so did_one runs
  // once for each table.
  if (tables_[index].loaded && did_one) did_one();
}

std::filesystem::path MasterDataLoader::CachePath(const wire::Type& table) {
  return Folder() / state::SavedLogin::server / (base::cipher::ToHashKey(table.Name()) + ".dat");
}

bool MasterDataLoader::LocalLoad(const wire::Type& table) {
  auto read = ReadCache(table, CachePath(table));
  // Doesn't touch the `loaded` flag, so a later BootLoad may read the table again.
  if (read) state::master::Fill(table, std::move(*read));
  return read.has_value();
}

void MasterDataLoader::RemoveMasterData() {
  std::error_code failed;
  // Zero means that there was nothing to delete. On an error remove_all returns the largest number
  // instead, so the revision is also reset when only a part could be deleted.
  if (std::filesystem::remove_all(Folder(), failed) == 0) return;
  state::SavedLogin::last_revision = "0";
  state::SavedLogin::SaveRevision();
}

}  // namespace game
