#pragma once
// Master tables: missions.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// Title and text of a mission.
TABLE(MissionDetail) {
  WIRE(Id<struct MissionDetail>, id);
  WIRE(std::string, name);
  WIRE(std::string, details);
};

// The condition of a mission.
TABLE(MissionClearWay) {
  WIRE(Id<struct MissionClearWay>, id);
  WIRE(Id<struct MissionDetail>, mission_detail_id);
  WIRE(int32_t, mission_clearable_type);   // MissionWay
  WIRE(uint64_t, mission_clearable_id);    // 0 for anything
  WIRE(int32_t, mission_clearable_line);   // a threshold
  WIRE(int32_t, mission_clearable_count);  // how many times
};

// One beginner mission.
TABLE(BeginnerMission) {
  WIRE(Id<struct BeginnerMission>, id);
  WIRE(Id<struct MissionDetail>, mission_detail_id);
  WIRE(Id<struct BeginnerMissionPage>, beginner_mission_page_id);
};

// One page of beginner missions.
TABLE(BeginnerMissionPage) {
  WIRE(Id<struct BeginnerMissionPage>, id);
  WIRE(int32_t, page);
};

// One daily mission.
TABLE(DailyMission) {
  WIRE(Id<struct DailyMission>, id);
  WIRE(Id<struct MissionDetail>, mission_detail_id);
  WIRE(Id<struct DailyMissionGroup>, daily_mission_group_id);
};

// One day's group of daily missions.
TABLE(DailyMissionGroup) {
  WIRE(Id<struct DailyMissionGroup>, id);
};

// One event mission.
TABLE(EventMission) {
  WIRE(Id<struct EventMission>, id);
  WIRE(Id<struct MissionDetail>, mission_detail_id);
  WIRE(Id<struct Event>, event_id);
  WIRE(Id<struct EventMissionGroup>, event_mission_group_id);
};

// One group of event missions.
TABLE(EventMissionGroup) {
  WIRE(Id<struct EventMissionGroup>, id);
  WIRE(Id<struct Event>, event_id);
};

// One fame mission.
TABLE(FameMission) {
  WIRE(Id<struct FameMission>, id);
  WIRE(std::string, name);
  WIRE(std::string, details);
  WIRE(Id<struct FameMissionClearWay>, fame_mission_clear_way_id);
  WIRE(int32_t, fame_mission_clear_way_count);  // how many times
};

// The condition of a fame mission.
TABLE(FameMissionClearWay) {
  WIRE(Id<struct FameMissionClearWay>, id);
  WIRE(uint64_t, fame_mission_detail_id);
  WIRE(int32_t, fame_mission_clearable_type);  // FameMissionWay
  WIRE(uint64_t, fame_mission_clearable_id);   // 0 for anything
  WIRE(int32_t, fame_mission_clearable_line);  // a threshold
};

// How the progress of one kind of fame-mission condition is shown.
TABLE(FameMissionClearableDetail) {
  WIRE(Id<struct FameMissionClearableDetail>, id);
  WIRE(int32_t, fame_mission_clearable_type);  // FameMissionWay
  WIRE(bool, clear_way_count_insert_flag);     // progress counts for every unfinished mission of the group
  WIRE(bool, progress_display_flag);
};

// A mission as the mission-list reply gives it.
RECORD(Mission) {
  WIRE(Id<struct Mission>, id);
  WIRE(uint64_t, mission_extra_reward_id);
  WIRE(std::string, mission_summary);
  WIRE(std::string, mission_taggable);
  WIRE(std::string, mission_themeable);
  WIRE(std::string, mission_detail);
  WIRE(int32_t, mission_archive_count);
};

}  // namespace wire
