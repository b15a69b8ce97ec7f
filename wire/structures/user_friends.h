#pragma once
// The player's friends and visitors.

#include "wire/record.h"

namespace wire {

// One friend of the player.
RECORD(UserFriend) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, friend_user_id);
};

// One friend request that the player has sent.
RECORD(UserFriendRequest) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, target_user_id);
};

// One visit of another player to the player's café.
RECORD(UserFootprint) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);         // whose café it is
  WIRE(uint64_t, target_user_id);  // the visitor
  WIRE(int32_t, footprint_type);   // SymbolDefine::Footprint
  WIRE(base::DateTime, visit_datetime);
};

// The player's share counts.
RECORD(UserShare) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, share_total_count);
  WIRE(uint64_t, share_daily_count);
  WIRE(base::DateTime, share_last_datetime);
};

RECORD(UserFriendBackground) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, friend_user_id);
};

RECORD(UserFriendCount) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
};

RECORD(UserHelpCount) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(int32_t, count);
  WIRE(base::DateTime, last_help_datetime);
};

}  // namespace wire
