#pragma once
// The player's missions.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// The player's state of one mission.
RECORD(UserMission) {
  WIRE(Id<struct UserMission>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(int32_t, mission_category_type);  // MissionKind
  WIRE(uint64_t, mission_category_id);   // in the table of that kind
  WIRE(bool, clear_flag);
  WIRE(base::DateTime, received_datetime);  // of the reward
};

// The progress of one mission toward its condition.
RECORD(UserMissionClearWay) {
  WIRE(Id<struct UserMissionClearWay>, id);
  WIRE(Id<struct UserMission>, user_mission_id);
  WIRE(Id<struct MissionClearWay>, mission_clear_way_id);
  WIRE(int32_t, mission_clear_way_count);  // progress
};

// The progress of one mission, in the friend-mission reply.
RECORD(UserMissionProcess) {
  WIRE(Id<struct UserMissionProcess>, id);
  WIRE(Id<struct Mission>, mission_id);
  WIRE(int32_t, process);
  WIRE(bool, clear_flag);
};

// One fame mission of the player.
RECORD(UserFameMission) {
  WIRE(Id<struct UserFameMission>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct FameMission>, fame_mission_id);
};

// The progress toward one fame-mission condition.
RECORD(UserFameMissionClearWay) {
  WIRE(Id<struct UserFameMissionClearWay>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct FameMissionClearWay>, fame_mission_clear_way_id);
  WIRE(int32_t, fame_mission_clear_way_count);
};

// The player's progress in the beginner missions.
RECORD(UserBeginnerMissionPageCondition) {
  WIRE(Id<struct UserBeginnerMissionPageCondition>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct BeginnerMissionPage>, beginner_mission_page_id);
  WIRE(bool, display_end);  // nothing more to show
};

// The day's group of daily missions.
RECORD(UserDailyMissionGroupCondition) {
  WIRE(Id<struct UserDailyMissionGroupCondition>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct DailyMissionGroup>, daily_mission_group_id);
  WIRE(bool, clear_flag);
  WIRE(base::DateTime, login_last_datetime);
};

// An event mission group of the player.
RECORD(UserEventMissionGroupCondition) {
  WIRE(Id<struct UserEventMissionGroupCondition>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(Id<struct EventMissionGroup>, event_mission_group_id);
};

}  // namespace wire
