#pragma once
// A staff card.

#include <cstdint>
#include <memory>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/cards/card_skill.h"
#include "state/cards/special_efficacy.h"
#include "wire/id.h"
#include "wire/rules/growth.h"

namespace wire {
struct BackgroundAsset;
struct Card;
struct CharacterAsset;
struct Clerk;
struct Food;
struct UserCard;
}  // namespace wire

namespace state {

// The profile of a card's character.
struct CardProfile {
  std::string full_name;
  std::string profile;
  std::string height;
  std::string birthday;
  std::string favorite_food;

  static CardProfile Create(wire::Id<wire::Clerk> clerk_id, std::string profile_text);
};

// A card at one level, with the player's progress. Records never change: an update puts a new one into
// CafeCards, so an old one can be kept for comparison.
class Card {
 public:
  // A card at a level, without an owner. Null if the master data lacks it.
  static std::shared_ptr<Card> Create(wire::Id<wire::Card> card_id, int level);
  // One of the player's cards.
  static std::shared_ptr<Card> Create(const wire::UserCard& card);

  wire::Id<wire::UserCard> user_card_id;              // the player's card; 0 if nobody owns it
  wire::Id<wire::Card> card_id;                       // the master card
  wire::Id<wire::Clerk> clerk_id;                     // the character; several cards may show the same one
  wire::Id<wire::CharacterAsset> character_asset_id;  // its picture
  std::string name;
  std::string flavor_text;
  std::string store_message;  // what the clerk says on coming into the café
  wire::Id<wire::BackgroundAsset> background_asset_id;
  int rarity = 0;
  bool is_visible = true;  // secret cards aren't listed

  int level = 1;
  int level_exp = 0;          // within the level
  int break_limit_count = 0;  // limit breaks done
  int friendship = 0;         // level of friendship
  int friendship_exp = 0;
  int friendship_max_current = 0;
  bool is_favorite = false;
  base::DateTime valid_date;  // when the player received it

  // The specialties unlocked at its level: the foods, and their effects.
  std::vector<wire::Id<wire::Food>> specialty_foods_id;
  std::vector<SpecialEfficacy> efficacy;
  CardSkill skill;

  // --- level ---
  // The highest level after this many limit breaks; -1 if there aren't that many.
  int GetMaxLevel(int break_limit_count) const;
  int CurrentMaxLevel() const { return GetMaxLevel(break_limit_count); }
  int NextMaxLevel() const { return GetMaxLevel(break_limit_count + 1); }
  // Every limit break is done.
  bool IsMaxLevelFinal() const { return NextMaxLevel() < 0; }
  // Below its current highest level, so that no limit break is possible yet.
  bool IsBelowMaxLevel() const { return level < CurrentMaxLevel(); }
  // The exp needed to get from a level to the next; 0 for the last one.
  int GetNextLevelExp(int level) const;
  int GetNextLevelExp() const { return GetNextLevelExp(level); }
  // The progress to the next level, 0 to 1; 1 at the highest level.
  float GetLevelProgress() const;
  // "1240/2000"; "MAX" at the highest level.
  std::string LevelExpText() const;

  // --- friendship ---
  // The same for friendship, whose last level is friendship_max_current.
  int GetNextLevelExpFriendship() const;
  float GetFriendshipProgress() const;
  std::string FriendshipExpText() const;

  // --- what grows with the level ---
  // A value between these two, by the card's growth.
  int64_t GetGrownValue(int64_t min_value, int64_t max_value) const {
    return growth_.Value(min_value, max_value);
  }
  // The points of one piece in the puzzle.
  int PuzzleBaseScore() const {
    return static_cast<int>(GetGrownValue(puzzle_min_score_, puzzle_max_score_));
  }

  CardProfile Profile() const { return CardProfile::Create(clerk_id, flavor_text); }

 private:
  wire::rules::Growth growth_;
  int puzzle_min_score_ = 0;
  int puzzle_max_score_ = 0;
};

}  // namespace state
