#pragma once
// Which things are open now, and the player's points in events.

#include <memory>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "wire/list.h"
#include "wire/symbols.h"

namespace wire {
struct EventPoint;
struct ScheduleRecentSetting;
struct UserEventPoint;
}  // namespace wire

namespace state {

using wire::SymbolDefine::Schedulable;

// The periods of gachas, stages and events, as the server sent them.
class EventScheduleInfo {
 public:
  void UpdateData(const wire::List<wire::ScheduleRecentSetting>& settings);

  // Null for what has no period.
  std::shared_ptr<const wire::ScheduleRecentSetting> GetSchedule(uint64_t id, Schedulable type) const;
  // Both ends belong to the period; false for what has none.
  bool IsInTime(uint64_t id, Schedulable type) const;
  // The smallest date for what has no period; the largest for an end that never comes.
  base::DateTime GetScheduleStartTime(uint64_t id, Schedulable type) const;
  base::DateTime GetScheduleEndTime(uint64_t id, Schedulable type) const;

 private:
  std::vector<std::shared_ptr<const wire::ScheduleRecentSetting>> settings_;
};

// The player's points in one event.
class EventPointData {
 public:
  EventPointData(uint64_t event_id, uint64_t event_point_id)
      : event_id(event_id), event_point_id(event_point_id) {}

  const uint64_t event_id;
  const uint64_t event_point_id;
  int event_point = 0;
  int previous_points = 0;  // before the last change
  base::DateTime start_time, end_time;
  base::DateTime more_points_until;  // until then an item brings more of them

  bool IsInSession() const;
  bool IsBuffed() const;
  void UpdateData(const wire::UserEventPoint& points);

  // Stories that the points have opened, that the player hasn't read and that weren't offered yet.
  std::vector<uint64_t> GetUnlockedAdventures() const;
  // A story has been offered.
  void SetOffered(uint64_t adventure_id);

 private:
  std::vector<uint64_t> offered_;
};

class EventPointInfo {
 public:
  // Finds out which events run, once the player's data is there.
  void FindRunningEvents();
  void UpdateData(const wire::List<wire::UserEventPoint>& points);
  void UpdateData(const wire::UserEventPoint& points);

  // The event that runs now, or null.
  std::shared_ptr<EventPointData> GetInSessionData() const;
  bool IsInSession() const { return GetInSessionData() != nullptr; }

  // The player's points in an event are now this many.
  base::Event<int> did_update;

 private:
  // The event of these points with its present period, known or new; null if it has none.
  std::shared_ptr<EventPointData> Add(const wire::EventPoint& points);

  std::vector<std::shared_ptr<EventPointData>> events_;
};

}  // namespace state
