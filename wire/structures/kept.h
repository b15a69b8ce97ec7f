#pragma once
// Records that the server keeps for itself and never sends.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// The player's current puzzle game, in addition to its UserPuzzleStatus.
RECORD(UserPuzzlePlay) {
  WIRE(Id<struct UserPuzzlePlay>, id);
  WIRE(bool, continued);  // the player has bought more time
};

// The time of the last change to the player's data.
RECORD(UserLastChange) {
  WIRE(Id<struct UserLastChange>, id);
  WIRE(base::DateTime, time);
  // If the clock was set back: the time before that. Daily events up to this day have already happened.
  WIRE(base::DateTime, day_ahead);
};

// A friend request from another player.
RECORD(UserReceivedFriendRequest) {
  WIRE(Id<struct UserReceivedFriendRequest>, id);
  WIRE(Id<struct User>, user_id);  // the sender
  WIRE(base::DateTime, asked);
};

// When the next visits of neighbours (players run by the server) are due.
RECORD(UserNeighbourCalls) {
  WIRE(Id<struct UserNeighbourCalls>, id);
  WIRE(base::DateTime, next_friend);
  WIRE(base::DateTime, next_stranger);
  WIRE(List<uint64_t>, asked);      // neighbours that have sent a friend request; each does so once
  WIRE(base::DateTime, next_call);  // for help with an order
};

// The player's call for help with an order.
RECORD(UserOrderCall) {
  WIRE(Id<struct UserOrderCall>, id);
  WIRE(uint64_t, guest_id);  // the visit of a special guest or a VIP
  WIRE(base::DateTime, called);
  WIRE(List<uint64_t>, asked);  // the player's friends at that time
};

// A neighbour (a player run by the server): how the café starts and grows.
RECORD(Neighbour) {
  WIRE(Id<struct User>, id);  // also the player's id; no real player ever has it
  WIRE(std::string, user_name);
  WIRE(std::string, cafe_name);
  WIRE(std::string, one_word_message);
  WIRE(int32_t, exp);        // on the first day
  WIRE(int32_t, daily_exp);  // added each later day
  WIRE(int32_t, best_score);
  WIRE(Id<struct Stage>, best_stage_id);
  WIRE(Id<struct Furniture>, floor_furniture_id);
  WIRE(Id<struct Furniture>, wall_furniture_id);
  WIRE(Id<struct AvatarCostume>, clothes_id);
  WIRE(Id<struct AvatarCostume>, skin_id);
  WIRE(Id<struct AvatarCostume>, brows_id);
  WIRE(Id<struct AvatarCostume>, eyes_id);
  WIRE(Id<struct AvatarCostume>, mouth_id);
  WIRE(Id<struct AvatarCostume>, hair_id);
  WIRE(Id<struct Card>, first_card_id);
  WIRE(Id<struct Card>, second_card_id);
  WIRE(Id<struct Card>, third_card_id);
};

// The size of the room for which the neighbours' furniture is planned, in squares: the largest they will
// have.
constexpr int32_t kNeighbourRoom = 9;

// A piece of a neighbour's furniture, and its position in that room.
RECORD(NeighbourFurniture) {
  WIRE(Id<struct NeighbourFurniture>, id);
  WIRE(Id<struct User>, neighbour_id);
  WIRE(int32_t, lv);  // level from which on it is there
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);
};

}  // namespace wire
