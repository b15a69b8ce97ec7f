#pragma once
// The player's missions.

#include "wire/record.h"

namespace wire {

// The player's state of one mission.
RECORD(UserMission) {
  WIRE(uint64_t, id);  // the user-mission id
  WIRE(uint64_t, user_id);
  WIRE(int32_t, mission_category_type);     // SymbolDefine::Mission
  WIRE(uint64_t, mission_category_id);      // the mission's row in the table of that kind
  WIRE(bool, clear_flag);                   // the mission is cleared
  WIRE(base::DateTime, received_datetime);  // when the reward was received
};

// The progress of one mission toward its condition.
RECORD(UserMissionClearWay) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_mission_id);
  WIRE(uint64_t, mission_clear_way_id);
  WIRE(int32_t, mission_clear_way_count);  // progress toward the condition
};

// The progress of one mission, in the friend-mission reply.
RECORD(UserMissionProcess) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, mission_id);
  WIRE(int32_t, process);  // progress
  WIRE(bool, clear_flag);  // cleared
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
  WIRE(int32_t, fame_mission_clear_way_count);  // progress toward that condition
};

// Where the player stands in the beginner missions.
RECORD(UserBeginnerMissionPageCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, beginner_mission_page_id);  // the BeginnerMissionPage the player is on
  WIRE(bool, display_end);                   // the beginner missions are finished and no longer shown
};

// The day's group of daily missions.
RECORD(UserDailyMissionGroupCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, daily_mission_group_id);
  WIRE(bool, clear_flag);                     // the group is cleared
  WIRE(base::DateTime, login_last_datetime);  // time of the last login that counted
};

// An event mission group of the player.
RECORD(UserEventMissionGroupCondition) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(uint64_t, event_mission_group_id);  // an EventMissionGroup that the player has completed
};

}  // namespace wire
