#pragma once
// Another player, as lists and profiles show them.

#include <cstdint>
#include <string>

#include "state/player/avatar_info.h"

namespace game {

// What another player is to this one.
enum class FriendState {
  Normal = 0,   // nothing
  Request = 1,  // wants to be a friend
  Friend = 2,
  WaitAccept = 3,  // was asked to be one
};

struct PlayerData {
  uint64_t account_id = 0;
  std::string player_id;  // by which friends find each other
  std::string player_name;
  std::string cafe_name;
  int cafe_level = 0;
  std::string message;
  int high_score = 0;
  uint64_t high_score_stage_id = 0;
  std::string last_login;  // "1時間以内"
  FriendState states = FriendState::Normal;
  AvatarInfo::FigureParts avatar_data;  // empty if it isn't known
  bool viewed = false;                  // the profile was opened
};

}  // namespace game
