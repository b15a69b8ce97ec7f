#include "server/downloads.h"

#include <sys/stat.h>

#include "server/requests.h"
#include "wire/api/download.h"
#include "wire/values.h"

namespace server {
namespace {

constexpr int64_t kJapan = 9 * 3600;  // ahead of UTC

// When a table last changed, in seconds since 1970. 0 if it isn't there.
int64_t ChangeTime(const std::filesystem::path& served, std::string_view table) {
  struct stat about {};
  const auto file = served / "masterdata" / (std::string(table) + ".dat");
  return stat(file.c_str(), &about) == 0 ? about.st_mtim.tv_sec : 0;
}

}  // namespace

void AddDownloads(Requests& requests, const std::filesystem::path& served, const std::string& url) {
  requests.Add([=](Player& player, const wire::RequestDownloadGetList2&) {
    wire::ResponseDownloadGetList2 lists{._masterdata_url = url, ._asset_bundle_url = url};
    lists._masterdata_model_name_list_by_updated.clear();
    int64_t newest = 0;
    for (const wire::Type& type : wire::AllTypes()) {
      if (type.Role() != wire::Role::Table) continue;
      const int64_t changed = ChangeTime(served, type.Name());
      newest = std::max(newest, changed);
      lists._masterdata_model_name_list.push_back(std::string(type.Name()));
      if (changed > player.revision)
        lists._masterdata_model_name_list_by_updated.push_back(std::string(type.Name()));
    }
    lists._resource_revision = base::DateTime::FromUnix(newest + kJapan);
    lists._schedule_recent_setting_list = player.tables.schedule_times.List();
    return lists;
  });
}

}  // namespace server
