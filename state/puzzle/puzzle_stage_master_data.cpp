/*
 * Fills a stage's data from its master row and answers whether the stage can be seen at present.
 * Stages of an event also take their start and end from the schedule while they are being
 * constructed.
 */
#include "state/puzzle/puzzle_stage_master_data.h"

#include "state/common/server_time.h"
#include "state/missions/event_point_info.h"
#include "state/player/game_data_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_puzzle.h"

namespace game {

// Lists take their ids as they are, zeros included, so a position in them matches the numbered
// column of the row.
PuzzleStageMasterData::PuzzleStageMasterData(const wire::Stage& stage)
    : StageId(stage._id),
      StageName(stage._name),
      ReviewsLevel(stage._release_lv),
      UseHeartPoint(stage._cost),
      StagePos{static_cast<int>(stage._world_map_id), stage._position},
      GimmickId{static_cast<int>(stage._gimmick_id1), static_cast<int>(stage._gimmick_id2),
                static_cast<int>(stage._gimmick_id3)},
      FoodId{stage._vege_id1, stage._vege_id2, stage._vege_id3, stage._vege_id4, stage._vege_id5},
      GameMode{stage._mode},
      TimeSecond(stage._mode_limit),
      FoodBigChainCount(stage._level_up_combo_num),
      FeverTime(stage._fever_time),
      FeverPlusTime(stage._fever_up_time),
      FeverCount(stage._fever_vege_num) {
  // A stage that no event names skips this and keeps its default period. For the others the
  // schedule must already be loaded, since its times are read once and not followed later.
  if (const auto* of_event = master::First(&wire::EventStage::_stage_id, StageId)) {
    const EventScheduleInfo& schedule = *GameDataInfo::Inst().ScheduleInfo;
    EventFlag = true;
    StartTime = schedule.GetScheduleStartTime(of_event->_event_id, Schedulable::Events);
    EndTime = schedule.GetScheduleEndTime(of_event->_event_id, Schedulable::Events);
  }
}

// The clock is read once, so both comparisons use the same moment.
bool PuzzleStageMasterData::IsViewOk() const {
  const base::DateTime now = DateTimeNow();
  return StartTime <= now && now <= EndTime;
}

}  // namespace game
