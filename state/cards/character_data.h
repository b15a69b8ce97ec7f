#pragma once
// A staff card.

#include <memory>
#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/cards/character_puzzle_info.h"
#include "state/cards/special_efficacy.h"
#include "wire/id.h"
#include "wire/rules/growth.h"

namespace wire {
struct Card;
struct UserCard;
}  // namespace wire

namespace game {

// What a profile says of the character behind a card.
struct CharacterProfileData {
  std::string FullName;
  std::string Profile;
  std::string Height;
  std::string Birthday;
  std::string FavoriteFood;

  static CharacterProfileData Create(uint64_t clerkId, std::string profileText);
};

// A card as it is at one level, with the player's own state of it. A record never changes: when the server
// reports news of a card, a new record takes its place, and who holds the old one sees what was before.
class CharacterData {
 public:
  // A card that nobody owns, at a level. Null if the master data lacks it.
  static std::shared_ptr<CharacterData> CreateCharacter(uint64_t charaId, int lv);
  // The player's own.
  static std::shared_ptr<CharacterData> CreateCharacter(const wire::UserCard& card);

  wire::Id<wire::UserCard> ServerUniqueId;  // the player's card; 0 if nobody owns it
  wire::Id<wire::Card> CharacterId;         // the master card
  uint64_t GroupId = 0;                     // the character; several cards may show the same one
  uint64_t CharacterAssetId = 0;            // its picture
  std::string CharacterName;
  std::string FlavorText;
  std::string StoreMessage;  // what the clerk says on coming into the café
  uint64_t BackgroundAssetId = 0;
  int Rarity = 0;
  bool IsVisible = true;  // secret cards aren't listed

  int Lv = 1;
  int LvExp = 0;             // within the level
  int LvLimitOpenCount = 0;  // limit breaks done
  int Intimacy = 0;          // level of friendship
  int IntimacyExp = 0;
  int IntimacyMaxCurrent = 0;
  bool IsFavorite = false;
  base::DateTime ValidDate;  // when the player got it

  // Specialties that are unlocked at its level: the foods, and what they do.
  std::vector<uint64_t> ForteFoodsId;
  std::vector<SpecialEfficacy> Efficacy;
  CharacterPuzzleInfo Puzzle;

  // --- level ---
  // The highest level after so many limit breaks; -1 if there aren't so many.
  int GetLvLimitCurrent(int lvLimitOpenCount) const;
  int LvMaxCurrent() const { return GetLvLimitCurrent(LvLimitOpenCount); }
  int LvMaxNext() const { return GetLvLimitCurrent(LvLimitOpenCount + 1); }
  // Every limit break is done.
  bool IsLvMaxIsMax() const { return LvMaxNext() < 0; }
  // Not yet at its present cap, so that the cap can't be raised.
  bool IsPossibleIncleaseLvMax() const { return Lv < LvMaxCurrent(); }
  // Experience needed to leave a level; 0 for the last one.
  int GetNextLevelExp(int lv) const;
  int GetNextLevelExp() const { return GetNextLevelExp(Lv); }
  // 0 to 1; 1 at the cap.
  float GetLvProgress() const;

  // --- friendship ---
  int GetNextLevelExpIntimacy() const;
  float GetIntimacyProgress() const;

  // --- what grows with the level ---
  int64_t GetGrowValue(int64_t minValue, int64_t maxValue) const { return growth_.Value(minValue, maxValue); }
  // The points of one piece in the puzzle.
  int PuzzleBaseScore() const { return static_cast<int>(GetGrowValue(puzzle_min_score_, puzzle_max_score_)); }

  CharacterProfileData Profile() const { return CharacterProfileData::Create(GroupId, FlavorText); }

 private:
  wire::rules::Growth growth_;
  int puzzle_min_score_ = 0;
  int puzzle_max_score_ = 0;
};

}  // namespace game
