#pragma once
// Festivals, and what there is only while one runs.

#include <algorithm>

#include "server/player.h"

namespace server {

// When a festival begins and ends. Null if the tables don't say so; then it never runs.
const wire::ScheduleRecentSetting* DatesOf(const Tables& tables, const wire::Event& event);

// The first festival in the table that runs now, or null.
const wire::Event* RunningEvent(const Tables& tables, base::DateTime now);

// Whether there is something at this time of the year: always, unless rows of `seasonal` name it in the field
// `what`. Then only while the festival of one of these rows runs.
template <typename Row, typename What>
bool IsInSeason(const Player& player, const Table<Row>& seasonal, wire::Id<What> Row::*what,
                std::type_identity_t<wire::Id<What>> id) {
  const auto rows = seasonal.Where(what, id);
  if (rows.empty()) return true;
  const wire::Event* running = RunningEvent(player.tables, player.now);
  return running && std::ranges::find(rows, running->_id, &Row::_event_id) != rows.end();
}

}  // namespace server
