#include "state/cafe/running_bonuses.h"

#include <algorithm>

#include "state/cafe/game_data_cafe_info.h"
#include "state/cafe/up_tension_data.h"
#include "state/common/server_time.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"

namespace game {

base::Span RunningBonus::RestTime() const {
  return std::max(end - DateTimeNow(), base::Span{});
}

std::vector<RunningBonus> GetRunningBonuses() {
  using wire::SymbolDefine::CafeEffectable;
  std::vector<RunningBonus> running;
  const auto event = GameDataInfo::Inst().EventPoint->GetInSessionData();
  if (event && event->IsBuffed()) running.push_back({CafeEffectable::EventPoints, event->EndPointUpTime});
  const UpTensionData& spirits = *GameDataInfo::Inst().CafeInfo->UpTensionData;
  if (spirits.IsUpTensionMode()) running.push_back({CafeEffectable::Uptension, spirits.UpTensionLastTime});
  return running;
}

}  // namespace game
