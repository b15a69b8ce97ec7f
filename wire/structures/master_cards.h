#pragma once
// Master tables: staff cards and the characters behind them.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One staff card.
TABLE(Card) {
  WIRE(Id<struct Card>, id);
  WIRE(Id<struct Clerk>, clerk_id);
  WIRE(Id<struct CharacterAsset>, character_asset_id);
  WIRE(std::string, card_name);
  WIRE(int32_t, rarity);
  WIRE(int32_t, grow_type);  // GrowType
  WIRE(std::string, flavor_text);
  WIRE(Id<struct BackgroundAsset>, background_asset_id);
  WIRE(Id<struct PuzzleSkill>, puzzle_skill_id);
  WIRE(int32_t, basic_score_value_min);  // points of a piece, at the lowest level
  WIRE(int32_t, basic_score_value_max);  // and at the highest
  WIRE(int32_t, up_limit_item_id);       // an ItemBreakLimit
  WIRE(std::string, cafe_come_serif);    // what the clerk says on coming into the café
  WIRE(bool, secret_flag);               // not shown yet
};

// The caps of one rarity.
TABLE(CardRarity) {
  WIRE(Id<struct CardRarity>, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, max_lv);
  WIRE(int32_t, max_friendship_lv);
  WIRE(int32_t, max_break_limit_num);
};

// One step of a rarity's level curve.
TABLE(CardLevel) {
  WIRE(Id<struct CardLevel>, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, lv);
  WIRE(int32_t, next_exp);  // from this level to the next
};

// One step of a rarity's friendship curve.
TABLE(CardFriendship) {
  WIRE(Id<struct CardFriendship>, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, lv);
  WIRE(int32_t, next_exp);  // from this level to the next
};

// One limit break of a rarity.
TABLE(CardBreakLimit) {
  WIRE(Id<struct CardBreakLimit>, id);
  WIRE(int32_t, rarity);
  WIRE(int32_t, count);     // 1 for the first break
  WIRE(uint64_t, item_id);  // an ItemBreakLimit
  WIRE(int32_t, item_num);
  WIRE(int32_t, after_lv);  // the new cap
};

// The specialty food of a card and its cooking effect.
TABLE(CardSpecialtyFood) {
  WIRE(Id<struct CardSpecialtyFood>, id);
  WIRE(Id<struct Card>, card_id);
  WIRE(Id<struct Food>, food_id);
  WIRE(int32_t, unlock_lv);                      // card level from which it works
  WIRE(int32_t, score_up_ratio);                 // in the puzzle
  WIRE(base::Duration, cooking_time_short_min);  // taken off the cooking time
  WIRE(base::Duration, cooking_time_short_max);
  WIRE(int32_t, cooking_add_num_min);  // added to each cooking
  WIRE(int32_t, cooking_add_num_max);
};

// One line of a card for the puzzle result screen.
TABLE(CardWord) {
  WIRE(Id<struct CardWord>, id);
  WIRE(Id<struct Card>, card_id);
  WIRE(int32_t, rank);  // ScoreRank
  WIRE(std::string, words);
};

// The character behind one or more cards.
TABLE(Clerk) {
  WIRE(Id<struct Clerk>, id);
  WIRE(std::string, name);
  WIRE(int32_t, stature);            // in cm
  WIRE(std::string, birthday);       // as the profile shows it
  WIRE(std::string, favorite_dish);  // as the profile shows it
};

// A character's drawing assets.
TABLE(CharacterAsset) {
  WIRE(Id<struct CharacterAsset>, id);
};

// A background image.
TABLE(BackgroundAsset) {
  WIRE(Id<struct BackgroundAsset>, id);
};

}  // namespace wire
