#pragma once
// Master tables: when things are available.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// One thing with a schedule.
TABLE(ScheduleRecent) {
  WIRE(Id<struct ScheduleRecent>, id);
  WIRE(int32_t, schedulable_type);  // Schedulable
  WIRE(uint64_t, schedulable_id);
};

// The period of one schedule.
RECORD(ScheduleRecentSetting) {
  WIRE(Id<struct ScheduleRecentSetting>, id);
  WIRE(Id<struct ScheduleRecent>, schedule_recent_id);
  WIRE(base::DateTime, start_datetime);
  WIRE(base::DateTime, end_datetime);
};

RECORD(Schedule){};

RECORD(ScheduleSetting){};

}  // namespace wire
