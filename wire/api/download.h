#pragma once
// The lists of what to download.

#include <string>

#include "wire/record.h"
#include "wire/structures/master_schedules.h"

namespace wire {

REQUEST(RequestDownloadGetList, 101, "api/download/get_list"){};
REPLY(ResponseDownloadGetList, 101) {
  WIRE(std::string, masterdata_url);
  WIRE(List<std::string>, masterdata_file_name_list);  // all tables; the game downloads each one again
  WIRE(std::string, asset_bundle_url);
  WIRE(base::DateTime, resource_revision);
  WIRE(List<ScheduleRecentSetting>, schedule_recent_setting_list);
};

REQUEST(RequestDownloadGetList2, 102, "api/download/get_list2"){};
REPLY(ResponseDownloadGetList2, 102) {
  WIRE(std::string, masterdata_url);
  WIRE(List<std::string>, masterdata_model_name_list);
  WIRE(List<std::string>, masterdata_model_name_list_by_updated);  // tables whose local copies are outdated
  WIRE(std::string, asset_bundle_url);
  WIRE(base::DateTime, resource_revision);
  WIRE(List<ScheduleRecentSetting>, schedule_recent_setting_list);
};

}  // namespace wire
