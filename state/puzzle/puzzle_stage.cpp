/*
 * Builds a stage from its row in the master data and tells whether it is open now. The constructor
 * copies everything it needs, so the row isn't used afterwards.
 */
#include "state/puzzle/puzzle_stage.h"

#include <cstdint>

#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_puzzle.h"

namespace state {

// Unused gimmicks and pieces stay in their lists as 0, so these have three and five entries for
// each stage.
PuzzleStage::PuzzleStage(const wire::Stage& stage)
    : stage_id(stage._id),
      stage_name(stage._name),
      cafe_level(stage._release_lv),
      use_heart_point(stage._cost),
      stage_pos{static_cast<int>(uint64_t{stage._world_map_id}), stage._position},
      gimmick_id{static_cast<int>(stage._gimmick_id1), static_cast<int>(stage._gimmick_id2),
                 static_cast<int>(stage._gimmick_id3)},
      food_id{stage._vege_id1, stage._vege_id2, stage._vege_id3, stage._vege_id4, stage._vege_id5},
      game_mode{stage._mode},
      time_second(stage._mode_limit),
      food_big_chain_count(stage._level_up_combo_num),
      fever_time(stage._fever_time),
      fever_plus_time(stage._fever_up_time),
      fever_count(stage._fever_vege_num) {
  // The times are copied from the player's schedule, which must therefore be there first. A later
  // change to it reaches the stage only when the stage is built again.
  if (const auto* of_event = master::Find(&wire::EventStage::_stage_id, stage_id)) {
    const Schedule& schedule = *ThePlayer().schedule;
    event_flag = true;
    start_time = schedule.StartOf(of_event->_event_id, Schedulable::Events);
    end_time = schedule.EndOf(of_event->_event_id, Schedulable::Events);
  }
}

// Both the first and the last moment belong to the period.
bool PuzzleStage::IsViewOk() const {
  const base::DateTime now = DateTimeNow();
  return start_time <= now && now <= end_time;
}

}  // namespace state
