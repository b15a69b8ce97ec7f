/*
 * Collects the bonuses that are on at the moment of the call, each with its end, from which
 * RestTime later counts down.
 */
#include "state/cafe/running_bonuses.h"

#include <algorithm>

#include "state/cafe/cafe.h"
#include "state/cafe/uptension.h"
#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/player/player.h"

namespace state {

base::Duration RunningBonus::RestTime() const {
  // A bonus that ended at 12:00 gives zero at 12:05, not minus five minutes.
  return std::max(end - DateTimeNow(), base::Duration{});
}

std::vector<RunningBonus> GetRunningBonuses() {
  using wire::CafeEffectable;
  std::vector<RunningBonus> running;
  const auto event = ThePlayer().events->Running();
  if (event && event->IsBuffed()) running.push_back({CafeEffectable::EventPoints, event->more_points_until});
  const Uptension& spirits = *ThePlayer().cafe->uptension;
  if (spirits.IsOn()) running.push_back({CafeEffectable::Uptension, spirits.end_time});
  return running;
}

}  // namespace state
