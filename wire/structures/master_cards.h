#pragma once
// Master tables: staff cards and the characters behind them.

#include "wire/record.h"

namespace wire {

// One staff card.
TABLE(Card) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, clerk_id);            // the Clerk (character) of the card
  WIRE(uint64_t, character_asset_id);  // the CharacterAsset that draws the character
  WIRE(std::string, card_name);
  WIRE(int32_t, rarity);
  WIRE(int32_t, grow_type);              // growth curve, SymbolDefine::GrowType
  WIRE(std::string, flavor_text);        // description
  WIRE(uint64_t, background_asset_id);   // the BackgroundAsset behind the card
  WIRE(uint64_t, puzzle_skill_id);       // the PuzzleSkill that the card uses in the puzzle
  WIRE(int32_t, basic_score_value_min);  // lowest base score the card gives in the puzzle
  WIRE(int32_t, basic_score_value_max);  // highest base score the card gives in the puzzle
  WIRE(int32_t, up_limit_item_id);       // the ItemBreakLimit used to break the card's level limit
  WIRE(std::string, cafe_come_serif);    // line the clerk says on coming into the café
  WIRE(bool, secret_flag);               // hidden card: while true the card is not shown
};

// The caps of one rarity.
TABLE(CardRarity) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rarity);               // the rarity that the row describes
  WIRE(int32_t, max_lv);               // highest card level
  WIRE(int32_t, max_friendship_lv);    // highest intimacy level
  WIRE(int32_t, max_break_limit_num);  // most limit breaks
};

// One step of a rarity's level curve.
TABLE(CardLevel) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, lv);        // card level
  WIRE(int32_t, next_exp);  // card experience from this level to the next
};

// One step of a rarity's intimacy curve.
TABLE(CardFriendship) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, lv);        // intimacy level
  WIRE(int32_t, next_exp);  // intimacy experience from this level to the next
};

// One limit break of a rarity.
TABLE(CardBreakLimit) {
  WIRE(uint64_t, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, count);     // the number of the limit break (1 for the first)
  WIRE(uint64_t, item_id);  // the ItemBreakLimit it takes
  WIRE(int32_t, item_num);  // how many of that item it takes
  WIRE(int32_t, after_lv);  // the card's level cap after this break
};

// The specialty food of a card and its cooking effect.
TABLE(CardSpecialtyFood) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, card_id);
  WIRE(uint64_t, food_id);                   // the Food that is the card's specialty
  WIRE(int32_t, unlock_lv);                  // card level at which the specialty works
  WIRE(int32_t, score_up_ratio);             // puzzle score raise of the specialty
  WIRE(base::Span, cooking_time_short_min);  // least cooking time that the specialty takes off
  WIRE(base::Span, cooking_time_short_max);  // most cooking time that the specialty takes off
  WIRE(int32_t, cooking_add_num_min);        // least extra dishes that the specialty adds
  WIRE(int32_t, cooking_add_num_max);        // most extra dishes that the specialty adds
};

// One line of a card for the puzzle result screen.
TABLE(CardWord) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, card_id);
  WIRE(int32_t, rank);       // the puzzle result rank that the line is for
  WIRE(std::string, words);  // the clerk's line on the puzzle result screen
};

// The character behind one or more cards.
TABLE(Clerk) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);           // character name
  WIRE(int32_t, stature);            // height, shown in the profile
  WIRE(std::string, birthday);       // birthday as display text
  WIRE(std::string, favorite_dish);  // favourite dish as display text
};

// A character's drawing assets.
TABLE(CharacterAsset) {
  WIRE(uint64_t, id);
};

// A background image.
TABLE(BackgroundAsset) {
  WIRE(uint64_t, id);
};

}  // namespace wire
