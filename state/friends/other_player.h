#pragma once
// Another player, as lists and profiles show them.

#include <string>

#include "state/player/avatar.h"
#include "wire/id.h"

namespace wire {
struct Stage;
struct User;
}  // namespace wire

namespace state {

// The relation of another player to this one.
enum class FriendState {
  Normal = 0,   // nothing
  Request = 1,  // wants to be a friend
  Friend = 2,
  WaitAccept = 3,  // was asked to be one
};

struct OtherPlayer {
  wire::Id<wire::User> account_id;
  std::string player_id;  // players find each other by it
  std::string player_name;
  std::string cafe_name;
  int cafe_level = 0;
  std::string message;
  int high_score = 0;
  wire::Id<wire::Stage> high_score_stage_id;
  std::string last_login;                        // "1時間以内"
  FriendState friendship = FriendState::Normal;  // with this player
  Avatar::FigureParts figure_parts;              // empty if it isn't known
};

}  // namespace state
