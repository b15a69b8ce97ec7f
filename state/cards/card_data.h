#pragma once
// A staff card.

#include <memory>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/cards/card_puzzle_info.h"
#include "state/cards/special_efficacy.h"
#include "wire/id.h"
#include "wire/rules/growth.h"

namespace wire {
struct Card;
struct Clerk;
struct Food;
struct UserCard;
}  // namespace wire

namespace state {

// What a profile says of the character behind a card.
struct CardProfileData {
  std::string full_name;
  std::string profile;
  std::string height;
  std::string birthday;
  std::string favorite_food;

  static CardProfileData Create(wire::Id<wire::Clerk> clerk_id, std::string profile_text);
};

// A card as it is at one level, with the player's own state of it. A record never changes: when the server
// reports news of a card, a new record takes its place in CafeCardInfo, and the old one tells how it was.
class CardData {
 public:
  // A card that nobody owns, at a level. Null if the master data lacks it.
  static std::shared_ptr<CardData> Create(wire::Id<wire::Card> card_id, int level);
  // The player's own.
  static std::shared_ptr<CardData> Create(const wire::UserCard& card);

  wire::Id<wire::UserCard> user_card_id;  // the player's card; 0 if nobody owns it
  wire::Id<wire::Card> card_id;           // the master card
  wire::Id<wire::Clerk> clerk_id;         // the character; several cards may show the same one
  uint64_t character_asset_id = 0;        // its picture
  std::string name;
  std::string flavor_text;
  std::string store_message;  // what the clerk says on coming into the café
  uint64_t background_asset_id = 0;
  int rarity = 0;
  bool is_visible = true;  // secret cards aren't listed

  int level = 1;
  int level_exp = 0;          // within the level
  int break_limit_count = 0;  // limit breaks done
  int friendship = 0;         // level of friendship
  int friendship_exp = 0;
  int friendship_max_current = 0;
  bool is_favorite = false;
  base::DateTime valid_date;  // when the player got it

  // Specialties that are unlocked at its level: the foods, and what they do.
  std::vector<wire::Id<wire::Food>> specialty_foods_id;
  std::vector<SpecialEfficacy> efficacy;
  CardPuzzleInfo puzzle;

  // --- level ---
  // The highest level after so many limit breaks; -1 if there aren't so many.
  int GetMaxLevel(int break_limit_count) const;
  int CurrentMaxLevel() const { return GetMaxLevel(break_limit_count); }
  int NextMaxLevel() const { return GetMaxLevel(break_limit_count + 1); }
  // Every limit break is done.
  bool IsMaxLevelFinal() const { return NextMaxLevel() < 0; }
  // Not yet at its present cap, so that the cap can't be raised.
  bool IsBelowMaxLevel() const { return level < CurrentMaxLevel(); }
  // The experience that leads from a level to the next; 0 for the last one.
  int GetNextLevelExp(int level) const;
  int GetNextLevelExp() const { return GetNextLevelExp(level); }
  // The share of that which is done, 0 to 1; 1 at the cap.
  float GetLevelProgress() const;
  // "1240/2000"; "MAX" at the cap.
  std::string LevelExpText() const;

  // --- friendship ---
  // The same for friendship, whose last level is friendship_max_current.
  int GetNextLevelExpFriendship() const;
  float GetFriendshipProgress() const;
  std::string FriendshipExpText() const;

  // --- what grows with the level ---
  // Between these values, as far as the card has come.
  int64_t GetGrownValue(int64_t min_value, int64_t max_value) const {
    return growth_.Value(min_value, max_value);
  }
  // The points of one piece in the puzzle.
  int PuzzleBaseScore() const {
    return static_cast<int>(GetGrownValue(puzzle_min_score_, puzzle_max_score_));
  }

  CardProfileData Profile() const { return CardProfileData::Create(clerk_id, flavor_text); }

 private:
  wire::rules::Growth growth_;
  int puzzle_min_score_ = 0;
  int puzzle_max_score_ = 0;
};

}  // namespace state
