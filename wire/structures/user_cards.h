#pragma once
// The player's staff cards and decks.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One staff card that the player owns.
RECORD(UserCard) {
  WIRE(Id<struct UserCard>, id);
  WIRE(Id<struct Card>, card_id);
  WIRE(int32_t, lv);
  WIRE(int32_t, break_limit_count);
  WIRE(int32_t, exp);
  WIRE(int32_t, friendship_lv);
  WIRE(int32_t, friendship_exp);
  WIRE(bool, favorite_flag);
  WIRE(bool, new_badge);  // not yet looked at
  WIRE(base::DateTime, get_data_time);
};

// One café deck (a named set of clerks).
RECORD(UserCafeDeck) {
  WIRE(Id<struct UserCafeDeck>, id);
  WIRE(std::string, name);
};

// One slot of a café deck.
RECORD(UserCafeDeckMember) {
  WIRE(Id<struct UserCafeDeckMember>, id);
  WIRE(Id<struct UserCafeDeck>, user_cafe_deck_id);
  WIRE(Id<struct UserCard>, user_card_id);
  WIRE(Id<struct Card>, card_id);
};

// The time until which a deck slot's clerk cannot be touched again.
RECORD(UserCafeCardTouchLock) {
  WIRE(Id<struct UserCard>, id);
  WIRE(Id<struct User>, user_id);
  WIRE(base::DateTime, next_clerk_touch_time);  // in the order of the deck's slots
};

}  // namespace wire
