/*
 * Derives from the schedules when a festival runs, and clears what a player has left from an
 * earlier run. Runs and RunningEvent both rest on RunOf, so they agree about the dates.
 * BeginFestivals compares the start of the run with the player's last login, so call it before
 * that time is set to the current one.
 */
#include "server/rules/festivals.h"

#include <cstdint>

#include "server/rules/missions.h"
#include "wire/rules/game_day.h"
#include "wire/symbols.h"

namespace server {

std::optional<wire::rules::Period> RunOf(const Tables& tables, const wire::Event& event, base::DateTime now) {
  for (const auto* schedule :
       tables.schedules.Where(&wire::ScheduleRecent::_schedulable_id, uint64_t{event._id})) {
    // The id alone could also match something of another type.
    if (schedule->_schedulable_type != wire::Schedulable::Events) continue;
    const auto* dates =
        tables.schedule_times.Find(&wire::ScheduleRecentSetting::_schedule_recent_id, schedule->_id);
    // The first schedule with dates decides, even if its period doesn't hold now.
    if (dates) return wire::rules::RunAt({dates->_start_datetime, dates->_end_datetime}, now);
  }
  return std::nullopt;
}

bool Runs(const Tables& tables, wire::Id<wire::Event> event, base::DateTime now) {
  const wire::Event* row = tables.events.Find(event);
  const auto run = row ? RunOf(tables, *row, now) : std::nullopt;
  return run && run->Holds(now);
}

const wire::Event* RunningEvent(const Tables& tables, base::DateTime now) {
  for (const auto& event : tables.events) {
    if (Runs(tables, event->_id, now)) return event.get();
  }
  return nullptr;
}

void BeginFestivals(Player& player) {
  const base::DateTime last = player.mission_day->_login_last_datetime;
  if (!wire::rules::IsNewDay(last, player.now)) return;
  const Tables& tables = player.tables;
  for (const auto& event : tables.events) {
    const auto run = RunOf(tables, *event, player.now);
    // A login since the start means that the points already belong to this run. If it starts on
    // the 5th, a last login on the 3rd clears them, one on the 6th doesn't.
    if (!run || !run->Holds(player.now) || last >= run->start) continue;
    for (const auto* kind : tables.event_points.Where(&wire::EventPoint::_event_id, event->_id)) {
      const auto* points = player.event_points.Find(&wire::UserEventPoint::_event_point_id, kind->_id);
      // Only the points are reset; the rest of the row stays.
      if (points) player.event_points.Change(*points)._point = 0;
    }
    for (const auto* bonus :
         tables.event_login_bonuses.Where(&wire::EventLoginBonus::_event_id, event->_id)) {
      const auto* stamps =
          player.login_bonuses.Find(&wire::UserLoginBonus::_login_bonus_id, bonus->_login_bonus_id);
      if (stamps) player.login_bonuses.Remove(*stamps);
    }
    for (const auto* sold :
         player.festive_packs.Where(&wire::UserEventPurchaseProduct::_event_id, event->_id)) {
      player.festive_packs.Remove(*sold);  // limited packs can be bought again
    }
    ForgetMissions(player, event->_id);
  }
}

}  // namespace server
