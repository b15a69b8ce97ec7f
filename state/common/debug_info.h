#pragma once
// Switches and values for whoever builds the game. As they start they change nothing, and only the tools of
// game/debug/ set them.

#include <array>
#include <vector>

namespace state {

namespace Debug {

struct Global {
  static inline bool is_on = false;                 // ./play --debug
  static inline bool is_skip_script = false;        // tutorials go without their stories
  static inline bool is_login_bonus_play = true;    // if not, the day's presents come without a ceremony
  static inline bool is_puzzle_time_short = false;  // a puzzle lasts ten seconds
};

}  // namespace Debug

struct ModeInfo {
  // The scene of the puzzle sets up a game for testing instead of showing the map; nothing is won or spent.
  static inline bool is_debug = false;
};

// A game as it is set up there.
struct DebugPuzzle {
  std::vector<int> gimmick;  // their numbers, rising
  int food_pattern_count = 5;
  int game_time = 60;  // seconds
  bool counts_chains = false;
  bool plus_view = true;  // frames per second
  int base_score = 100;
  // Of the partner's skill, which may have a second stage. Numbers are those of the skill tables.
  std::array<int, 2> skill_id{5, -1};  // SkillClassName; -1: no such stage
  std::array<int, 2> skill_type{}, skill_target{}, skill_range{}, skill_value{};
  std::array<float, 2> skill_time{};
};

struct DebugInfo {
  static inline DebugPuzzle puzzle;  // the last one
};

}  // namespace state
