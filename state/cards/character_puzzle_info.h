#pragma once
// A staff card's puzzle skill.

#include <string>
#include <vector>

#include "wire/structures/master_puzzle.h"

namespace game {

// The kinds of puzzle skills, PuzzleSkillPattern::_skill_pattern.
enum class ESkillClassName {
  None = 0,
  FoodToBom = 1,
  FoodHarvest = 2,
  FoodLevelUp = 3,
  FoodToFood = 4,
  FoodAutoChain = 5,
  FoodTypeReduction = 6,
  PassiveTimePlus = 7,
  FoodInBom = 8,
  FoodLevelUpRandom = 9,
  BomAddFall = 10,
  Fever = 11
};

// All that a puzzle needs to make the skill run: one or two stages, one after the other.
struct PuzzleSkillSetup {
  struct Stage {
    wire::PuzzleSkillPattern pattern;
    wire::PuzzleSkillTypeEffect strength;
  };
  std::vector<Stage> stages;
  std::vector<wire::PuzzleSkillEffect> effects;  // what is seen and heard, in its order
  wire::PuzzleSkillLevelInfo level;
};

struct CharacterPuzzleInfo {
  uint64_t SkillId = 0;
  int SkillLv = 0;        // rises with the card's level
  int SkillUseCount = 0;  // what the gauge must reach
  std::string SkillName;
  std::string SkillInfo;

  CharacterPuzzleInfo() = default;
  // The skill of a card at a card level.
  CharacterPuzzleInfo(uint64_t skillId, int cardLv);

  PuzzleSkillSetup Setup() const;

 private:
  int card_lv_ = 0;
};

}  // namespace game
