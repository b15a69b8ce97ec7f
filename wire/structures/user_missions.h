#pragma once
// The player's missions.

#include "wire/record.h"

namespace wire {

// The player's state of one mission.
RECORD(UserMission) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(int32_t, mission_category_type);  // SymbolDefine::Mission
  WIRE(uint64_t, mission_category_id);   // in the table of that kind
  WIRE(bool, clear_flag);
  WIRE(base::DateTime, received_datetime);  // of the reward
};

// The progress of one mission toward its condition.
RECORD(UserMissionClearWay) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_mission_id);
  WIRE(uint64_t, mission_clear_way_id);
  WIRE(int32_t, mission_clear_way_count);  // progress
};

// The progress of one mission, in the friend-mission reply.
RECORD(UserMissionProcess) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, mission_id);
  WIRE(int32_t, process);
  WIRE(bool, clear_flag);
};

// One fame mission of the player.
RECORD(UserFameMission) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, fame_mission_id);
};

// The progress toward one fame-mission condition.
RECORD(UserFameMissionClearWay) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, fame_mission_clear_way_id);
  WIRE(int32_t, fame_mission_clear_way_count);
};

// Where the player stands in the beginner missions.
RECORD(UserBeginnerMissionPageCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, beginner_mission_page_id);
  WIRE(bool, display_end);  // nothing more to show
};

// The day's group of daily missions.
RECORD(UserDailyMissionGroupCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, daily_mission_group_id);
  WIRE(bool, clear_flag);
  WIRE(base::DateTime, login_last_datetime);
};

// An event mission group of the player.
RECORD(UserEventMissionGroupCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, event_mission_group_id);
};

}  // namespace wire
