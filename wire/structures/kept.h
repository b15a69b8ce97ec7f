#pragma once
// What the server keeps of a player for itself: none of it travels.

#include "wire/record.h"

namespace wire {

// The game of the puzzle that the player plays, beside its UserPuzzleStatus.
RECORD(UserPuzzlePlay) {
  WIRE(Id<struct UserPuzzlePlay>, id);
  WIRE(bool, continued);  // more time has been bought for it
};

}  // namespace wire
