#pragma once
// What the server keeps of a player for itself: none of it travels.

#include "wire/record.h"

namespace wire {

// The game of the puzzle that the player plays, beside its UserPuzzleStatus.
RECORD(UserPuzzlePlay) {
  WIRE(Id<struct UserPuzzlePlay>, id);
  WIRE(bool, continued);  // more time has been bought for it
};

// What time it was when something of the player's last changed.
RECORD(UserLastChange) {
  WIRE(Id<struct UserLastChange>, id);
  WIRE(base::DateTime, time);
  // Where the clock stood before it was put back: this day has had what a day brings.
  WIRE(base::DateTime, day_ahead);
};

// Somebody who asks the player to be friends.
RECORD(UserReceivedFriendRequest) {
  WIRE(Id<struct UserReceivedFriendRequest>, id);
  WIRE(Id<struct User>, user_id);  // who asks
  WIRE(base::DateTime, asked);
};

// When those who live in town by themselves look in next.
RECORD(UserNeighbourCalls) {
  WIRE(Id<struct UserNeighbourCalls>, id);
  WIRE(base::DateTime, next_friend);
  WIRE(base::DateTime, next_stranger);
  WIRE(List<uint64_t>, asked);      // who has asked to be friends, which each does once
  WIRE(base::DateTime, next_call);  // for help with an order
};

// The player's call for help with an order.
RECORD(UserOrderCall) {
  WIRE(Id<struct UserOrderCall>, id);
  WIRE(uint64_t, guest_id);  // the visit of a special guest or a VIP
  WIRE(base::DateTime, called);
  WIRE(List<uint64_t>, asked);  // the friends of that time
};

// A player whom the server plays: how the café began, and how it grows.
RECORD(Neighbour) {
  WIRE(Id<struct User>, id);  // also the player's id, which no phone's player ever has
  WIRE(std::string, user_name);
  WIRE(std::string, cafe_name);
  WIRE(std::string, one_word_message);
  WIRE(int32_t, exp);        // on the first day
  WIRE(int32_t, daily_exp);  // more on each later one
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

// Where a piece of a neighbour's stands in the largest room that the neighbour will have, 9 squares each way.
RECORD(NeighbourFurniture) {
  WIRE(Id<struct NeighbourFurniture>, id);
  WIRE(Id<struct User>, neighbour_id);
  WIRE(int32_t, lv);  // from which it stands there
  WIRE(Id<struct Furniture>, furniture_id);
  WIRE(int32_t, position_x);
  WIRE(int32_t, position_y);
  WIRE(int32_t, direction);
};

}  // namespace wire
