#include "server/downloads.h"

#include <sys/stat.h>

#include <algorithm>
#include <ctime>
#include <memory>
#include <utility>
#include <vector>

#include "server/answers/requests.h"
#include "wire/api/download.h"
#include "wire/rules/periods.h"

namespace server {
namespace {

// In nanoseconds since 1970; 0 if there is no such file.
int64_t ChangeTime(const std::filesystem::path& file) {
  struct stat about {};
  if (stat(file.c_str(), &about) != 0) return 0;
  return about.st_mtim.tv_sec * 1'000'000'000 + about.st_mtim.tv_nsec;
}

// The names of all tables and their modification times, in seconds since 1970.
class TableTimes {
 public:
  explicit TableTimes(std::filesystem::path folder) : folder_(std::move(folder)) {}

  const std::vector<std::pair<std::string, int64_t>>& Read() {
    // A rebuilt table replaces its file, which changes the folder's time.
    const int64_t changed = ChangeTime(folder_);
    if (changed == read_ && !times_.empty()) return times_;
    read_ = changed;
    times_.clear();
    for (const wire::Type& type : wire::AllTypes()) {
      if (type.Role() != wire::Role::Table) continue;
      const std::string name(type.Name());
      times_.emplace_back(name, ChangeTime(folder_ / (name + ".dat")) / 1'000'000'000);
    }
    return times_;
  }

  // The revision of a game that downloads the tables now. It covers all changes before the current second;
  // later ones in this second belong to the next revision. It never decreases, not even if the clock is set
  // back; otherwise all games would count as outdated for ever.
  int64_t Revision() {
    int64_t newest = -1;
    for (const auto& [name, changed] : Read()) newest = std::max(newest, changed);
    revision_ = std::max(revision_, std::min<int64_t>(newest + 1, std::time(nullptr)));
    return revision_;
  }

 private:
  std::filesystem::path folder_;
  int64_t read_ = 0, revision_ = 0;
  std::vector<std::pair<std::string, int64_t>> times_;
};

}  // namespace

int64_t AddDownloads(Requests& requests, const std::filesystem::path& served, const std::string& url) {
  const auto tables = std::make_shared<TableTimes>(served / "masterdata");
  // Adds what both replies contain.
  const auto complete = [=](const Player& player, auto lists) {
    lists._masterdata_url = lists._asset_bundle_url = url;
    lists._resource_revision = base::DateTime::FromUnix(tables->Revision()) + base::kJapan;
    for (const auto& dates : player.tables.schedule_times) {
      const auto run = wire::rules::RunAt({dates->_start_datetime, dates->_end_datetime}, player.now);
      lists._schedule_recent_setting_list.push_back(std::make_shared<wire::ScheduleRecentSetting>(
          wire::ScheduleRecentSetting{dates->_id, dates->_schedule_recent_id, run.start, run.end}));
    }
    return lists;
  };
  requests.Add([=](Player& player, const wire::RequestDownloadGetList&) {
    wire::ResponseDownloadGetList lists;
    for (const auto& [name, changed] : tables->Read()) lists._masterdata_file_name_list.push_back(name);
    return complete(player, std::move(lists));
  });
  requests.Add([=](Player& player, const wire::RequestDownloadGetList2&) {
    wire::ResponseDownloadGetList2 lists;
    lists._masterdata_model_name_list_by_updated.clear();
    for (const auto& [name, changed] : tables->Read()) {
      lists._masterdata_model_name_list.push_back(name);
      if (changed >= player.revision) lists._masterdata_model_name_list_by_updated.push_back(name);
    }
    return complete(player, std::move(lists));
  });
  return tables->Revision();
}

}  // namespace server
