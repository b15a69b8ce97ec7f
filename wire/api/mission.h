/*
 * Describes how missions reach the client in two ways. GetMissionList fetches the full set on
 * request, while the progress and fame replies come along with other replies and have no request
 * of their own. Their numbers, 2001 and 2002, are also used by unmapped replies, so a number alone
 * does not name one type here.
 */
#pragma once
// Missions.

#include <cstdint>
#include <memory>

#include "wire/record.h"
#include "wire/structures/master_missions.h"
#include "wire/structures/user_missions.h"

namespace wire {

// Never sent.
REQUEST(RequestMissionMissionList, 2001, "api/mission/mission_list"){};
// Holds Mission, not UserMission. The mapped reply for 2001 is ResponseMissionProgressMissionList.
UNMAPPED_REPLY(ResponseMissionMissionList, 2001) {
  WIRE(List<Mission>, mission_list);
};

REQUEST(RequestMissionGetMissionList, 2003, "api/mission/get_mission_list"){};
// Missions and their clear ways are separate lists, for ordinary and for fame missions alike.
REPLY(ResponseMissionGetMissionList, 2003) {
  WIRE(List<UserMission>, user_mission_list);
  WIRE(List<UserMissionClearWay>, user_mission_clear_way_list);
  WIRE(std::shared_ptr<UserDailyMissionGroupCondition>, user_daily_mission_group_condition_data);
  WIRE(List<UserEventMissionGroupCondition>, user_event_mission_group_condition_list);
  WIRE(std::shared_ptr<UserBeginnerMissionPageCondition>, user_beginner_mission_page_condition_data);
  WIRE(List<UserFameMission>, user_fame_mission_list);
  WIRE(List<UserFameMissionClearWay>, user_fame_mission_clear_way_list);
};

REQUEST(RequestMissionDisplayBeginnerMissionEnd, 2004, "api/mission/display_beginner_mission_end"){};
REPLY(ResponseMissionDisplayBeginnerMissionEnd, 2004) {
  WIRE(std::shared_ptr<UserBeginnerMissionPageCondition>, user_beginner_mission_page_condition_data);
};

// Never sent.
REQUEST(RequestMissionGetBeginnerMissionPage, 2005, "api/mission/get_beginner_mission_page"){};
// Has the same single member as ResponseMissionDisplayBeginnerMissionEnd.
REPLY(ResponseMissionGetBeginnerMissionPage, 2005) {
  WIRE(std::shared_ptr<UserBeginnerMissionPageCondition>, user_beginner_mission_page_condition_data);
};

// Sent along with other replies.
REPLY(ResponseMissionProgressMissionList, 2001) {
  WIRE(List<UserMission>, user_mission_list);
  WIRE(List<UserMissionClearWay>, user_mission_clear_way_list);
  // Only ids here and for the beginner pages, while event groups come as full records, so the
  // client must look up the first two itself.
  WIRE(List<uint64_t>, daily_mission_group_condition_id_list_by_complete);
  WIRE(List<UserEventMissionGroupCondition>, event_mission_group_condition_list_by_complete);
  WIRE(List<uint64_t>, beginner_mission_page_condition_id_list_by_complete);
};

// Sent along with other replies.
REPLY(ResponseMissionClearFameMissionList, 2002) {
  WIRE(List<UserFameMission>, user_fame_mission_list);
  WIRE(List<UserFameMissionClearWay>, user_fame_mission_clear_way_list);
};

// Shares 2002 with ResponseMissionClearFameMissionList, which is the mapped one.
UNMAPPED_REPLY(ResponseMissionProgressFriend, 2002) {
  WIRE(List<UserMissionProcess>, complete_mission_list);
};

}  // namespace wire
