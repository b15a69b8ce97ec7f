#pragma once
// The schedules of gachas, stages and events, and the player's event points.

#include <memory>
#include <vector>

#include "base/event.h"
#include "base/ticks.h"
#include "wire/id.h"
#include "wire/list.h"
#include "wire/symbols.h"

namespace wire {
struct Adventure;
struct Event;
struct EventPoint;
struct ScheduleRecentSetting;
struct UserEventPoint;
}  // namespace wire

namespace state {

using wire::Schedulable;

// The periods of gachas, stages and events, as the server sent them.
class Schedule {
 public:
  void Update(const wire::List<wire::ScheduleRecentSetting>& settings);

  // Null if it has no period.
  std::shared_ptr<const wire::ScheduleRecentSetting> Find(wire::AnyId id, Schedulable type) const;
  // Whether it is open now. Start and end belong to the period. False if it has none.
  bool IsInTime(wire::AnyId id, Schedulable type) const;
  // DateTime::Min() if it has no period; DateTime::Max() for a period without an end.
  base::DateTime StartOf(wire::AnyId id, Schedulable type) const;
  base::DateTime EndOf(wire::AnyId id, Schedulable type) const;

 private:
  std::vector<std::shared_ptr<const wire::ScheduleRecentSetting>> settings_;
};

// The player's points in one event.
class EventPoints {
 public:
  EventPoints(wire::Id<wire::Event> event_id, wire::Id<wire::EventPoint> event_point_id)
      : event_id(event_id), event_point_id(event_point_id) {}

  const wire::Id<wire::Event> event_id;
  const wire::Id<wire::EventPoint> event_point_id;
  int event_point = 0;
  int previous_points = 0;  // before the last change
  base::DateTime start_time, end_time;
  base::DateTime more_points_until;  // until then an item increases the points

  bool IsInSession() const;
  bool IsBuffed() const;
  void Update(const wire::UserEventPoint& points);

  // The stories that the points have unlocked and that were neither read nor offered yet.
  std::vector<wire::Id<wire::Adventure>> GetUnlockedAdventures() const;
  // Marks a story as offered.
  void SetOffered(wire::Id<wire::Adventure> adventure_id);

 private:
  std::vector<wire::Id<wire::Adventure>> offered_;
};

class Events {
 public:
  // Finds the running events. Call it once the player's data is loaded.
  void FindRunningEvents();
  void Update(const wire::List<wire::UserEventPoint>& points);
  void Update(const wire::UserEventPoint& points);

  // The event that runs now, or null.
  std::shared_ptr<EventPoints> Running() const;
  bool IsInSession() const { return Running() != nullptr; }

  // The player's points in an event have changed to this number.
  base::Event<int> did_update;

 private:
  // Finds or adds the event of these points, and updates its period. Null if it has none.
  std::shared_ptr<EventPoints> Add(const wire::EventPoint& points);

  std::vector<std::shared_ptr<EventPoints>> events_;
};

}  // namespace state
