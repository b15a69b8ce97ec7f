/*
 * Finds out from the tables which festival runs at a given time. RunningEvent asks Runs about each
 * festival in table order, and Runs takes the dates from DatesOf; without dates a festival doesn't
 * run.
 */
#include "server/festivals.h"

#include "wire/symbols.h"

namespace server {

const wire::ScheduleRecentSetting* DatesOf(const Tables& tables, const wire::Event& event) {
  for (const auto* schedule : tables.schedules.Where(&wire::ScheduleRecent::_schedulable_id, event._id)) {
    // The id alone isn't enough, since schedules of other types may carry the same number.
    if (wire::SymbolDefine::Schedulable::Events != schedule->_schedulable_type) continue;
    return tables.schedule_times.Find(&wire::ScheduleRecentSetting::_schedule_recent_id, schedule->_id);
  }
  return nullptr;
}

bool Runs(const Tables& tables, wire::Id<wire::Event> event, base::DateTime now) {
  const wire::Event* row = tables.events.Find(event);
  const auto* dates = row ? DatesOf(tables, *row) : nullptr;
  if (!dates || now < dates->_start_datetime) return false;
  // An end of DateTime::Min means that the festival has no end. Otherwise the end itself still
  // belongs to it.
  return dates->_end_datetime == base::DateTime::Min() || now <= dates->_end_datetime;
}

const wire::Event* RunningEvent(const Tables& tables, base::DateTime now) {
  for (const auto& event : tables.events) {
    if (Runs(tables, event->_id, now)) return event.get();
  }
  return nullptr;
}

}  // namespace server
