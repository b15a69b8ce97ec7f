/*
 * Joins the master tables with the periods and points that the server sends, to tell what is open
 * now and how an event stands. Schedule keeps the periods; Events asks it for them through
 * ThePlayer() and copies start and end into each EventPoints, so periods must be loaded before
 * points can be taken in. A changed period reaches an event only when Add next runs for it. The
 * EventPoints objects are shared and reused, which keeps their point history and offered stories
 * across updates.
 */
#include "state/missions/events.h"

#include <algorithm>
#include <cstdint>
#include <utility>

#include "state/common/server_time.h"
#include "state/player/player.h"
#include "state/story/adventures.h"
#include "state/tables/master.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_schedules.h"
#include "wire/structures/master_stories.h"
#include "wire/structures/user_progress.h"

namespace state {
namespace {

const wire::ScheduleRecent* ScheduleOf(wire::AnyId id, Schedulable type) {
  return master::Find(&wire::ScheduleRecent::_schedulable_id, id, &wire::ScheduleRecent::_schedulable_type,
                      static_cast<int32_t>(type));
}

}  // namespace

// --- schedules ---

void Schedule::Update(const wire::List<wire::ScheduleRecentSetting>& settings) {
  // A missing list leaves the known periods alone, whereas an empty one that is present clears
  // them.
  if (!settings) return;
  settings_.clear();
  for (const auto& setting : settings) {
    auto period = std::make_shared<wire::ScheduleRecentSetting>(*setting);
    // An end of DateTime::Min() stands for no end. Turned into Max(), it lets IsInTime compare
    // both ends without a special case.
    if (period->_end_datetime == base::DateTime::Min()) period->_end_datetime = base::DateTime::Max();
    settings_.push_back(std::move(period));
  }
}

// Takes two steps: the master row for id and type, then the server's setting that names that row.
// Either one missing gives null.
std::shared_ptr<const wire::ScheduleRecentSetting> Schedule::Find(wire::AnyId id, Schedulable type) const {
  const auto* schedule = ScheduleOf(id, type);
  if (!schedule) return nullptr;
  const auto found = std::ranges::find(settings_, schedule->_id,
                                       [](const auto& setting) { return setting->_schedule_recent_id; });
  return found == settings_.end() ? nullptr : *found;
}

bool Schedule::IsInTime(wire::AnyId id, Schedulable type) const {
  const auto period = Find(id, type);
  const base::DateTime now = DateTimeNow();
  return period && period->_start_datetime <= now && now <= period->_end_datetime;
}

base::DateTime Schedule::StartOf(wire::AnyId id, Schedulable type) const {
  const auto period = Find(id, type);
  return period ? period->_start_datetime : base::DateTime::Min();
}

base::DateTime Schedule::EndOf(wire::AnyId id, Schedulable type) const {
  const auto period = Find(id, type);
  // Min() here means no period at all, since Update has replaced the Min() of an endless one by
  // Max().
  return period ? period->_end_datetime : base::DateTime::Min();
}

// --- the points of one event ---

bool EventPoints::IsInSession() const {
  const base::DateTime now = DateTimeNow();
  return start_time <= now && now <= end_time;
}

bool EventPoints::IsBuffed() const {
  return more_points_until > DateTimeNow();
}

void EventPoints::Update(const wire::UserEventPoint& points) {
  // Must run before the next line overwrites the points. With replies of 300 and then 450,
  // previous_points is 0 and then 300; the same reply taken in twice makes both numbers equal.
  previous_points = event_point;
  event_point = points._point;
  more_points_until = points._event_point_up_end_datetime;
}

std::vector<wire::Id<wire::Adventure>> EventPoints::GetUnlockedAdventures() const {
  std::vector<wire::Id<wire::Adventure>> stories;
  for (const auto* bonus : master::Where(&wire::EventPointBonus::_event_id, event_id)) {
    // A bonus at exactly the player's points counts: 500 points unlock the one at 500, not the one
    // at 501.
    if (bonus->_point > event_point) continue;
    const auto* story =
        master::Find(&wire::EventAdventure::_event_adventure_fireable_id, uint64_t{bonus->_id},
                     &wire::EventAdventure::_event_adventure_fireable_type,
                     static_cast<int32_t>(wire::EventAdventureFireable::EventPointBonuses));
    if (story && !std::ranges::count(offered_, story->_adventure_id) &&
        !ThePlayer().adventures->IsRead(story->_adventure_id)) {
      stories.push_back(story->_adventure_id);
    }
  }
  return stories;
}

void EventPoints::SetOffered(wire::Id<wire::Adventure> adventure_id) {
  offered_.push_back(adventure_id);
}

// --- all events ---

std::shared_ptr<EventPoints> Events::Add(const wire::EventPoint& points) {
  const auto period = ThePlayer().schedule->Find(points._event_id, Schedulable::Events);
  if (!period) return nullptr;
  auto known =
      std::ranges::find(events_, points._id, [](const auto& event) { return event->event_point_id; });
  // Reusing a known entry keeps its points and offered stories. Insertion can invalidate
  // iterators, so `known` takes the one that insert returns.
  if (known == events_.end()) {
    known = events_.insert(known, std::make_shared<EventPoints>(points._event_id, points._id));
  }
  (*known)->start_time = period->_start_datetime;
  (*known)->end_time = period->_end_datetime;
  return *known;
}

void Events::FindRunningEvents() {
  for (const auto& event : master::Table<wire::Event>()) {
    const auto* points = master::Find(&wire::EventPoint::_event_id, event._id);
    // Gives a running event an entry even if the player has no points in it yet; Running() finds
    // only events that have one.
    if (points && ThePlayer().schedule->IsInTime(event._id, Schedulable::Events)) Add(*points);
  }
}

void Events::Update(const wire::List<wire::UserEventPoint>& points) {
  for (const auto& of_event : points) Update(*of_event);
}

void Events::Update(const wire::UserEventPoint& points) {
  const auto* row = master::Find<wire::EventPoint>(points._event_point_id);
  const auto event = row ? Add(*row) : nullptr;
  // Points without a master row or a period are dropped, and nobody is notified.
  if (!event) return;
  event->Update(points);
  // Comes after the update, so that listeners who look at the event see the new numbers.
  did_update(event->event_point);
}

std::shared_ptr<EventPoints> Events::Running() const {
  // If several events run, the order of the master table decides, not the order in which points
  // arrived.
  for (const auto& event : master::Table<wire::Event>()) {
    const auto points =
        std::ranges::find(events_, event._id, [](const auto& points) { return points->event_id; });
    if (points != events_.end() && (*points)->IsInSession()) return *points;
  }
  return nullptr;
}

}  // namespace state
