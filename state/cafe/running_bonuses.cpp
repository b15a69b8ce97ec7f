#include "state/cafe/running_bonuses.h"

#include <algorithm>

#include "state/cafe/cafe_info.h"
#include "state/cafe/uptension_data.h"
#include "state/common/server_time.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"

namespace state {

base::Span RunningBonus::RestTime() const {
  return std::max(end - DateTimeNow(), base::Span{});
}

std::vector<RunningBonus> GetRunningBonuses() {
  using wire::SymbolDefine::CafeEffectable;
  std::vector<RunningBonus> running;
  const auto event = GameDataInfo::Inst().event_point->GetInSessionData();
  if (event && event->IsBuffed()) running.push_back({CafeEffectable::EventPoints, event->more_points_until});
  const UptensionData& spirits = *GameDataInfo::Inst().cafe_info->uptension_data;
  if (spirits.IsOn()) running.push_back({CafeEffectable::Uptension, spirits.end_time});
  return running;
}

}  // namespace state
