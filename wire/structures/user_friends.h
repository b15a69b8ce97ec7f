#pragma once
// The player's friends and visitors.

#include <cstdint>

#include "wire/record.h"

namespace wire {

// One friend of the player.
RECORD(UserFriend) {
  WIRE(Id<struct UserFriend>, id);
  WIRE(Id<struct User>, friend_user_id);
};

// One friend request that the player has sent.
RECORD(UserFriendRequest) {
  WIRE(Id<struct UserFriendRequest>, id);
  WIRE(Id<struct User>, target_user_id);
};

// One visit of another player to the player's café.
RECORD(UserFootprint) {
  WIRE(Id<struct UserFootprint>, id);
  WIRE(Id<struct User>, user_id);         // the café's owner
  WIRE(Id<struct User>, target_user_id);  // the visitor
  WIRE(int32_t, footprint_type);          // FootprintKind
  WIRE(base::DateTime, visit_datetime);
};

// The player's share counts.
RECORD(UserShare) {
  WIRE(Id<struct UserShare>, id);
  WIRE(uint64_t, share_total_count);
  WIRE(uint64_t, share_daily_count);
  WIRE(base::DateTime, share_last_datetime);
};

RECORD(UserFriendBackground) {
  WIRE(Id<struct UserFriendBackground>, id);
  WIRE(Id<struct User>, friend_user_id);
};

RECORD(UserFriendCount) {
  WIRE(Id<struct UserFriendCount>, id);
  WIRE(Id<struct User>, user_id);
};

RECORD(UserHelpCount) {
  WIRE(Id<struct UserHelpCount>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(int32_t, count);
  WIRE(base::DateTime, last_help_datetime);
};

}  // namespace wire
