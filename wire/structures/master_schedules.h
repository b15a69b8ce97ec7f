#pragma once
// Master tables: when things are open.

#include "wire/record.h"

namespace wire {

// One scheduled thing.
TABLE(ScheduleRecent) {
  WIRE(uint64_t, id);
  WIRE(int32_t, schedulable_type);  // SymbolDefine::Schedulable
  WIRE(uint64_t, schedulable_id);
};

// The period of one schedule.
RECORD(ScheduleRecentSetting) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, schedule_recent_id);
  WIRE(base::DateTime, start_datetime);
  WIRE(base::DateTime, end_datetime);
};

RECORD(Schedule){};

RECORD(ScheduleSetting){};

}  // namespace wire
