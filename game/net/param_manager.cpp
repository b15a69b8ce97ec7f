/*
 * Brings the master data tables into memory, from the cache folder where it can and from the
 * server where it must. Init turns the server's file list into `tables_` and has to run before
 * BootLoad, which works through that list. Load has workers read the cached files, downloads the
 * tables that are still not marked as loaded, and then fills these together. The `loaded` flag
 * links the steps: it survives a new Init, and LoadFromCache corrects it when a file has gone.
 */
#include "game/net/param_manager.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>
#include <optional>
#include <utility>

#include "base/cipher.h"
#include "base/files.h"
#include "base/log.h"
#include "engine/files/places.h"
#include "engine/object/global_data.h"
#include "engine/routine/called.h"
#include "engine/routine/worker.h"
#include "game/net/downloads.h"
#include "game/net/net_manager.h"
#include "state/player/game_data_info.h"
#include "state/player/player_profile.h"
#include "state/player/user_info.h"
#include "state/tables/master.h"
#include "wire/form.h"
#include "wire/master_file.h"

namespace game {
namespace {

// The type of the table that the server calls so; folders and endings don't count. Null for an unknown one.
const wire::Type* TypeOfFile(const std::string& name) {
  return wire::TableType(std::filesystem::path(name).stem().string());
}

// Any thread.
std::optional<master::AnyTable> Read(const wire::Type& type, const std::string& bytes) {
  std::string fault;
  const auto rows = wire::ReadMasterFile(type, bytes, &fault);
  if (rows) return master::AnyTable(type, *rows);
  base::LogError("ParamFileError: {}: {}", type.Name(), fault);
  return std::nullopt;
}

// A damaged file goes. Any thread.
std::optional<master::AnyTable> ReadCache(const wire::Type& type) {
  const std::filesystem::path path = ParamManager::CachePath(type);
  const auto bytes = base::ReadFile(path);
  if (!bytes) return std::nullopt;
  auto table = Read(type, *bytes);
  std::error_code ignored;
  // With `ignored`, a failed removal doesn't throw on the worker; the caller gets no table either
  // way.
  if (!table) std::filesystem::remove(path, ignored);
  return table;
}

// Tells the server who asks, and which revision the tables shall have.
std::string Query() {
  const UserInfo& user = *GameDataInfo::Inst().User;
  return wire::WriteDownloadQuery(
      {._user_id = user.UserID, ._platform = NetManager::Platform, ._resource_revision = user.LastRevision});
}

}  // namespace

ParamManager& ParamManager::Inst() {
  return GlobalData<ParamManager>();
}

void ParamManager::Init(std::string baseUrl, const wire::List<std::string>& fileList) {
  // Load and LoadFromCache keep indices into `tables_` while they wait, so they must end before
  // the list is replaced.
  StopRoutines();
  const std::vector<Table> before = std::exchange(tables_, {});
  base_url_ = std::move(baseUrl);
  for (const std::string& file : fileList) {
    const wire::Type* type = TypeOfFile(file);
    // "a/Foo.dat" and "Foo" name the same type, so the second one is skipped, as is a name without
    // a type.
    if (!type || std::ranges::find(tables_, type, &Table::type) != tables_.end()) continue;
    const auto known = std::ranges::find(before, type, &Table::type);
    tables_.push_back({type, known != before.end() && known->loaded});
  }
}

void ParamManager::ClearLocalCaches(const wire::List<std::string>& names) {
  for (const std::string& name : names) {
    // An unknown name gives null, which matches no entry, because Init never stores a null type.
    // The `loaded` flag stays as it is: the next BootLoad notices that the file is missing and
    // downloads it.
    const auto table = std::ranges::find(tables_, TypeOfFile(name), &Table::type);
    if (table == tables_.end()) continue;
    std::error_code ignored;
    std::filesystem::remove(CachePath(*table->type), ignored);
  }
}

void ParamManager::BootLoad(std::function<void()> didOne, std::function<void(bool isOk)> didEnd) {
  StopRoutines();
  Start(Load(std::move(didOne), std::move(didEnd)));
}

Routine ParamManager::Load(std::function<void()> didOne, std::function<void(bool isOk)> didEnd) {
  const auto reading = std::make_shared<int>(0);  // tables that the workers still read
  for (size_t i = 0; i < tables_.size(); ++i) Start(LoadFromCache(i, reading, didOne));
  // LoadFromCache raises the count before it waits for its worker and lowers it afterwards, so
  // zero means that no read is pending and the `loaded` flags can be relied on below.
  co_await Until([reading] { return *reading == 0; });

  const std::string query = Query();
  std::vector<Downloads::File> missing;
  std::vector<size_t> places;
  const auto fetched = std::make_shared<std::vector<master::AnyTable>>(tables_.size());
  for (size_t i = 0; i < tables_.size(); ++i) {
    if (tables_[i].loaded) continue;
    // Captures no `this` and shares `fetched`, so it can still run after the routine has been
    // stopped. A file that can't be read or stored counts as failed.
    const auto keep = [type = tables_[i].type, fetched, i](const std::string& bytes) {
      auto table = Read(*type, bytes);
      if (table) (*fetched)[i] = std::move(*table);
      return table && base::WriteFile(CachePath(*type), bytes);
    };
    missing.push_back({fmt::format("{}/{}.dat?{}", base_url_, tables_[i].type->Name(), query), keep});
    places.push_back(i);
  }
  // The download goes on after this routine has been stopped; `reading` tells.
  const auto count = [didOne, running = std::weak_ptr(reading), counted = size_t{0}](size_t done,
                                                                                     float) mutable {
    // `done` is a running total: if it goes from 2 to 5, `didOne` is called three times.
    for (; counted < done; ++counted) {
      if (didOne && !running.expired()) didOne();
    }
  };
  const bool is_ok =
      co_await Called<bool>([&](auto end) { Downloads::Inst()->Fetch(std::move(missing), count, end); });
  // Downloaded tables go into the master data only if all of them arrived. After a failure the
  // files already stored remain in the cache, where the next BootLoad finds them.
  for (const size_t i : places) {
    if (!is_ok) break;
    master::Fill(*tables_[i].type, std::move((*fetched)[i]));
    tables_[i].loaded = true;
  }
  didEnd(is_ok);
}

Routine ParamManager::LoadFromCache(size_t index, std::shared_ptr<int> reading,
                                    std::function<void()> didOne) {
  const wire::Type* type = tables_[index].type;
  // A table in memory is read again if its file has been cleared. That read finds nothing, which
  // unsets `loaded` and so leads to the download.
  if (!tables_[index].loaded || !std::filesystem::exists(CachePath(*type))) {
    ++*reading;
    std::optional<master::AnyTable> table = co_await OnWorker([type] { return ReadCache(*type); });
    --*reading;
    tables_[index].loaded = table.has_value();
    if (table) master::Fill(*type, std::move(*table));
  }
  // A table that isn't in the cache is counted later, by the download. With ten tables of which
  // seven are cached, seven calls come from here.
  if (tables_[index].loaded && didOne) didOne();
}

std::filesystem::path ParamManager::CachePath(const wire::Type& table) {
  // Downloads, reads and removals all build the path here, so a change of the name scheme makes
  // the existing files unreachable.
  return CacheFolder() / "param" / (base::QVEncryptHelper::ToHashKey(table.Name()) + ".dat");
}

bool ParamManager::LocalLoad(const wire::Type& table) {
  auto read = ReadCache(table);
  // Without a readable file the table keeps the rows it had. The `loaded` flag isn't touched.
  if (read) master::Fill(table, std::move(*read));
  return read.has_value();
}

void ParamManager::RemoveMasterData() {
  std::error_code failed;
  // The result is 0 if there was no folder, and then the revision stays. After an error it is the
  // largest possible number, so the revision is also reset when only some of the files may have
  // gone.
  if (std::filesystem::remove_all(CacheFolder() / "param", failed) == 0) return;
  PlayerProfile::LastRevision = "0";
  PlayerProfile::SaveRivision();
}

}  // namespace game
