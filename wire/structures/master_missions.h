#pragma once
// Master tables: missions.

#include "wire/record.h"

namespace wire {

// Title and text of a mission.
TABLE(MissionDetail) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);     // mission title
  WIRE(std::string, details);  // mission description
};

// The condition of a mission.
TABLE(MissionClearWay) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, mission_detail_id);
  WIRE(int32_t, mission_clearable_type);   // the condition's kind, SymbolDefine::MissionClearWay
  WIRE(uint64_t, mission_clearable_id);    // the thing the condition is about, 0 for any
  WIRE(int32_t, mission_clearable_line);   // a threshold that the condition carries
  WIRE(int32_t, mission_clearable_count);  // how many times the condition must be met
};

// One beginner mission.
TABLE(BeginnerMission) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, mission_detail_id);
  WIRE(uint64_t, beginner_mission_page_id);
};

// One page of beginner missions.
TABLE(BeginnerMissionPage) {
  WIRE(uint64_t, id);
  WIRE(int32_t, page);  // page number
};

// One daily mission.
TABLE(DailyMission) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, mission_detail_id);
  WIRE(uint64_t, daily_mission_group_id);
};

// One day's group of daily missions.
TABLE(DailyMissionGroup) {
  WIRE(uint64_t, id);
};

// One event mission.
TABLE(EventMission) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, mission_detail_id);
  WIRE(uint64_t, event_id);
  WIRE(uint64_t, event_mission_group_id);
};

// One group of event missions.
TABLE(EventMissionGroup) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, event_id);
};

// One fame mission.
TABLE(FameMission) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);     // mission title
  WIRE(std::string, details);  // mission description
  WIRE(uint64_t, fame_mission_clear_way_id);
  WIRE(int32_t, fame_mission_clear_way_count);  // how many times the condition must be met
};

// The condition of a fame mission.
TABLE(FameMissionClearWay) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, fame_mission_detail_id);
  WIRE(int32_t, fame_mission_clearable_type);  // the condition's kind, SymbolDefine::FameMissionClearWay
  WIRE(uint64_t, fame_mission_clearable_id);   // the thing the condition is about, 0 for any
  WIRE(int32_t, fame_mission_clearable_line);  // a threshold that the condition carries
};

// How the progress of one kind of fame-mission condition is shown.
TABLE(FameMissionClearableDetail) {
  WIRE(uint64_t, id);
  WIRE(int32_t, fame_mission_clearable_type);  // the condition kind that the row describes
  WIRE(bool, clear_way_count_insert_flag);     // progress goes into every unfinished mission of the group
  WIRE(bool, progress_display_flag);           // the progress is shown
};

// A mission as the mission-list reply gives it.
RECORD(Mission) {
  WIRE(uint64_t, id);  // mission id
  WIRE(uint64_t, mission_extra_reward_id);
  WIRE(std::string, mission_summary);    // summary text
  WIRE(std::string, mission_taggable);   // tag text
  WIRE(std::string, mission_themeable);  // theme text
  WIRE(std::string, mission_detail);     // detail text
  WIRE(int32_t, mission_archive_count);  // count to achieve
};

}  // namespace wire
