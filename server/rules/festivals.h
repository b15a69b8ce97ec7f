#pragma once
// Festivals, and things that are available only during one.

#include <algorithm>
#include <optional>
#include <type_traits>

#include "server/store/player.h"
#include "wire/rules/periods.h"

namespace server {

// The current or next period of a festival. Nothing if the tables contain none; then it never runs.
std::optional<wire::rules::Period> RunOf(const Tables& tables, const wire::Event& event, base::DateTime now);

// The festival that counts for points, missions, effects and pages: the first one in the table that runs now,
// or null.
const wire::Event* RunningEvent(const Tables& tables, base::DateTime now);

// True if the festival runs now.
bool Runs(const Tables& tables, wire::Id<wire::Event> event, base::DateTime now);

// If a festival runs again, deletes the points, missions, stamps and purchases of limited packs from its
// previous run. Its stories stay read.
void BeginFestivals(Player& player);

// True if something is available now. It always is, unless rows of `seasonal` refer to it in the field
// `what`; then only while one of their festivals runs.
template <typename Row, typename What>
bool IsInSeason(const Player& player, const Table<Row>& seasonal, wire::Id<What> Row::*what,
                std::type_identity_t<wire::Id<What>> id) {
  const auto rows = seasonal.Where(what, id);
  return rows.empty() || std::ranges::any_of(rows, [&](const Row* row) {
           return Runs(player.tables, row->_event_id, player.now);
         });
}

}  // namespace server
