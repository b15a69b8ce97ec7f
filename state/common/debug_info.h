#pragma once
// Switches and values for whoever builds the game. As they start they change nothing, and only the tools of
// game/debug/ set them.

#include <array>
#include <vector>

namespace game {

namespace Debug {

struct Global {
  static inline bool IsOn = false;                // ./play --debug
  static inline bool IsSkipScript = false;        // tutorials go without their stories
  static inline bool IsLoginBonusPlay = true;     // if not, the day's presents come without a ceremony
  static inline bool IsPuzzle_TimeShort = false;  // a puzzle lasts ten seconds
};

}  // namespace Debug

struct GameDataModeInfo {
  // The scene of the puzzle sets up a game for testing instead of showing the map; nothing is won or spent.
  static inline bool isDebug = false;
};

// A game as it is set up there.
struct DebugPuzzle {
  std::vector<int> Gimmick;  // their numbers, rising
  int FoodPutternCount = 5;
  int GameTime = 60;  // seconds
  bool CountsChains = false;
  bool PlusView = true;  // frames per second
  int BaseScore = 100;
  // Of the partner's skill, which may have a second stage. Numbers are those of the skill tables.
  std::array<int, 2> SkillId{5, -1};  // ESkillClassName; -1: no such stage
  std::array<int, 2> SkillType{}, SkillTarget{}, SkillRange{}, SkillValue{};
  std::array<float, 2> SkillTime{};
};

struct GameDataDebugInfo {
  static inline DebugPuzzle Puzzle;  // the last one
};

}  // namespace game
