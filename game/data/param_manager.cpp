/*
 * Brings the master tables into memory, each from the nearest place that has it: memory, then the
 * cache file, then a download. Init takes the server's list and has to come before BootLoad, which
 * starts one Load for each table and one Wait that reports the end. The routines of one load share
 * a Loading, while tables_ remembers across loads what is already in memory. Files are read and
 * parsed on a worker, and the tables are filled by the routine itself.
 */
#include "game/data/param_manager.h"

#include <fmt/format.h>

#include <algorithm>
#include <filesystem>
#include <optional>
#include <utility>

#include "base/cipher.h"
#include "base/files.h"
#include "base/log.h"
#include "engine/files/places.h"
#include "engine/routine/worker.h"
#include "game/data/master.h"
#include "game/data/player_profile.h"
#include "game/frame/global_data.h"
#include "game/frame/net_manager.h"
#include "wire/master_file.h"

namespace game {
namespace {

// The type of the table that the server calls so; folders and endings don't count. Null for an unknown one.
const wire::Type* TypeOfFile(const std::string& name) {
  // stem() drops the folders and the last ending, so "a/b/Card.dat" is looked up as "Card".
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
  // With the damaged file gone, the next load finds no cache and downloads the table again.
  if (!table) std::filesystem::remove(path, ignored);
  return table;
}

}  // namespace

// Shared by all routines of one BootLoad, so it lives until the last of them lets go. open counts
// the loads still running, and a single failure sets failed for the whole.
struct ParamManager::Loading {
  std::function<void()> did_one;
  std::function<void(bool isError)> did_end;
  int open = 0;
  bool failed = false;
};

ParamManager& ParamManager::Inst() {
  return GlobalData<ParamManager>();
}

void ParamManager::Init(std::string baseUrl, const wire::List<std::string>& fileList) {
  // The old list is kept until the end of Init, to carry over which tables are already in memory.
  const std::vector<Table> before = std::exchange(tables_, {});
  base_url_ = std::move(baseUrl);
  for (const std::string& file : fileList) {
    const wire::Type* type = TypeOfFile(file);
    // Unknown names and second mentions of a table are dropped, so each type in tables_ is
    // non-null and there once.
    if (!type || std::ranges::find(tables_, type, &Table::type) != tables_.end()) continue;
    const auto known = std::ranges::find(before, type, &Table::type);
    tables_.push_back({type, known != before.end() && known->loaded});
  }
}

void ParamManager::ClearLocalCaches(const wire::List<std::string>& names) {
  for (const std::string& name : names) {
    // An unknown name gives a null type, which matches no entry and is skipped.
    const auto table = std::ranges::find(tables_, TypeOfFile(name), &Table::type);
    if (table == tables_.end()) continue;
    std::error_code ignored;
    // loaded stays as it is: Load also wants the file to exist, so deleting it is enough to have
    // the table fetched again.
    std::filesystem::remove(CachePath(*table->type), ignored);
  }
}

void ParamManager::BootLoad(std::function<void()> didOne, std::function<void(bool isError)> didEnd) {
  StopRoutines();
  // open must equal the number of loads started below, since each takes off one and Wait waits for
  // exactly 0.
  const auto loading = std::make_shared<Loading>(Loading{std::move(didOne), std::move(didEnd), Count()});
  for (size_t i = 0; i < tables_.size(); ++i) Start(Load(i, loading));
  Start(Wait(loading));
}

Routine ParamManager::Wait(std::shared_ptr<Loading> loading) {
  co_await Until([loading] { return loading->open == 0; });
  loading->did_end(loading->failed);
}

Routine ParamManager::Load(size_t index, std::shared_ptr<Loading> loading) {
  const wire::Type* type = tables_[index].type;
  // Both are needed: a table in memory whose cache file was cleared is out of date and has to be
  // loaded again.
  const bool is_there = tables_[index].loaded && std::filesystem::exists(CachePath(*type));
  std::optional<master::AnyTable> table;
  if (!is_there) {
    table = co_await OnWorker([type] { return ReadCache(*type); });
  }
  if (!is_there && !table) {
    // Shared with the callback, which may run after this function has suspended. The empty
    // optional means that no answer has come yet.
    const auto reply = std::make_shared<std::optional<std::string>>();
    NetManager::Inst().StartDownload(fmt::format("{}/{}.dat", base_url_, type->Name()),
                                     [reply](const BRMResponse& file) { *reply = file.DownLoadData; });
    co_await Until([reply] { return reply->has_value(); });
    table = co_await OnWorker([type, reply] {
      auto read = Read(*type, **reply);
      // Only bytes that could be parsed are kept. If they can't be written the table counts as
      // failed, as a loaded table is expected to have its file.
      if (read && !base::WriteFile(CachePath(*type), **reply)) {
        base::LogError("ParamFileError: {} can't be kept", type->Name());
        read.reset();
      }
      return read;
    });
  }
  // Filling waits until the worker is done, because the master tables are for the main thread
  // only.
  if (table) master::Fill(*type, std::move(*table));
  tables_[index].loaded = is_there || table;
  // Nothing suspends from here to the end, so open and failed change together for Wait.
  --loading->open;
  if (!tables_[index].loaded) {
    loading->failed = true;
  } else if (loading->did_one) {
    loading->did_one();
  }
}

std::filesystem::path ParamManager::CachePath(const wire::Type& table) {
  return CacheFolder() / "param" / (base::QVEncryptHelper::ToHashKey(table.Name()) + ".dat");
}

// Uses the cache alone and never downloads. False means that the file is missing or was damaged,
// and leaves the table in memory as it was.
bool ParamManager::LocalLoad(const wire::Type& table) {
  auto read = ReadCache(table);
  if (read) master::Fill(table, std::move(*read));
  return read.has_value();
}

void ParamManager::RemoveMasterData() {
  std::error_code failed;
  // remove_all gives 0 if there was nothing to delete, but the largest number on an error. So the
  // revision is also reset after a deletion that broke off halfway.
  if (std::filesystem::remove_all(CacheFolder() / "param", failed) == 0) return;
  PlayerProfile::LastRevision = "0";
  PlayerProfile::SaveRivision();
}

}  // namespace game
