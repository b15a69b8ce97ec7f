#pragma once
// The player's staff cards and decks.

#include "wire/record.h"

namespace wire {

// One staff card that the player owns.
RECORD(UserCard) {
  WIRE(uint64_t, id);  // the card's own id
  WIRE(uint64_t, card_id);
  WIRE(int32_t, lv);                    // card level
  WIRE(int32_t, break_limit_count);     // number of limit breaks done (raises the level cap)
  WIRE(int32_t, exp);                   // card experience points
  WIRE(int32_t, friendship_lv);         // intimacy level with the clerk
  WIRE(int32_t, friendship_exp);        // intimacy experience points
  WIRE(bool, favorite_flag);            // marked as favourite by the player
  WIRE(bool, new_badge);                // "new" mark of a card not yet looked at
  WIRE(base::DateTime, get_data_time);  // when the card was obtained
};

// One café deck (a named set of clerks).
RECORD(UserCafeDeck) {
  WIRE(uint64_t, id);       // deck id
  WIRE(std::string, name);  // deck name shown in the deck editor
};

// One slot of a café deck.
RECORD(UserCafeDeckMember) {
  WIRE(uint64_t, id);  // member id
  WIRE(uint64_t, user_cafe_deck_id);
  WIRE(uint64_t, user_card_id);
  WIRE(uint64_t, card_id);
};

// The time until which a deck slot's clerk cannot be touched again.
RECORD(UserCafeCardTouchLock) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, user_id);
  WIRE(base::DateTime, next_clerk_touch_time);  // when the clerk in this deck slot can be touched again
};

}  // namespace wire
