#pragma once
// A staff card's puzzle skill.

#include <string>
#include <vector>

#include "wire/structures/master_puzzle.h"

namespace state {

// The kinds of puzzle skills, PuzzleSkillPattern::_skill_pattern.
enum class SkillKind {
  None = 0,
  FoodToBomb = 1,
  FoodHarvest = 2,
  FoodLevelUp = 3,
  FoodToFood = 4,
  FoodAutoChain = 5,
  FoodTypeReduction = 6,
  PassiveTimePlus = 7,
  FoodInBomb = 8,
  FoodLevelUpRandom = 9,
  BombAddFall = 10,
  Fever = 11
};

// Everything that the puzzle needs to run the skill: one stage, or two in a row.
struct PuzzleSkillSetup {
  struct Stage {
    wire::PuzzleSkillPattern pattern;
    wire::PuzzleSkillTypeEffect strength;
  };
  std::vector<Stage> stages;
  std::vector<wire::PuzzleSkillEffect> effects;  // pictures and sounds, in order
  wire::PuzzleSkillLevelInfo level;
};

struct CardSkill {
  wire::Id<wire::PuzzleSkill> skill_id;
  int level = 0;      // rises with the card's level
  int use_count = 0;  // what the gauge must reach
  std::string name;
  std::string text;

  CardSkill() = default;
  // The skill of a card at a card level.
  CardSkill(wire::Id<wire::PuzzleSkill> skill_id, int card_level);

  PuzzleSkillSetup Setup() const;

 private:
  int card_level_ = 0;
};

}  // namespace state
