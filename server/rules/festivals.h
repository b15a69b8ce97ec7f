#pragma once
// Festivals, and what there is only while one runs.

#include <algorithm>

#include "server/store/player.h"
#include "wire/rules/periods.h"

namespace server {

// The days in which a festival runs now, or else the next time. Nothing if the tables don't say so; then it
// never runs.
std::optional<wire::rules::Period> RunOf(const Tables& tables, const wire::Event& event, base::DateTime now);

// The festival of these days, for points, missions, effects and pages: the first in the table that runs now,
// or null.
const wire::Event* RunningEvent(const Tables& tables, base::DateTime now);

// Whether its dates say that it runs.
bool Runs(const Tables& tables, wire::Id<wire::Event> event, base::DateTime now);

// A festival that has come again since the player's last day begins anew: the points, missions, stamps and
// limited packs of its last run are forgotten. Its stories stay read.
void BeginFestivals(Player& player);

// Whether there is something at this time of the year: always, unless rows of `seasonal` name it in the field
// `what`. Then only while a festival of these rows runs, be it the first one or another.
template <typename Row, typename What>
bool IsInSeason(const Player& player, const Table<Row>& seasonal, wire::Id<What> Row::*what,
                std::type_identity_t<wire::Id<What>> id) {
  const auto rows = seasonal.Where(what, id);
  return rows.empty() || std::ranges::any_of(rows, [&](const Row* row) {
           return Runs(player.tables, row->_event_id, player.now);
         });
}

}  // namespace server
