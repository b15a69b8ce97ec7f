#pragma once
// Another player, as lists and profiles show them.

#include <cstdint>
#include <string>

#include "state/player/game_data_avatar_info.h"

namespace game {

// What another player is to this one.
enum class FriendState {
  Normal = 0,   // nothing
  Request = 1,  // wants to be a friend
  Friend = 2,
  WaitAccept = 3,  // was asked to be one
};

struct PlayerData {
  uint64_t AccountID = 0;
  std::string PlayerID;  // by which friends find each other
  std::string PlayerName;
  std::string CaffeName;
  int CaffeLevel = 0;
  std::string Message;
  int HighScore = 0;
  uint64_t HighScoreStageID = 0;
  std::string LastLogin;  // "1時間以内"
  FriendState States = FriendState::Normal;
  GameDataAvatarInfo::FigureParts AvatarData;  // empty if it isn't known
  bool Viewed = false;                         // the profile was opened
};

}  // namespace game
