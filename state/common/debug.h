#pragma once
// Switches and values for developers. By default they change nothing. Only game/debug/ sets them.

#include <array>
#include <vector>

namespace state {

// The settings of a test game.
struct DebugPuzzle {
  std::vector<int> gimmick;  // gimmick ids, ascending
  int food_pattern_count = 5;
  int game_time = 60;  // seconds
  bool counts_chains = false;
  bool plus_view = true;  // shows the frame rate, and how large pieces are
  int base_score = 100;
  // The partner's skill, which may have a second stage. The values are those of the skill tables.
  std::array<int, 2> skill_id{5, -1};  // SkillKind; -1: no such stage
  std::array<int, 2> skill_type{}, skill_target{}, skill_range{}, skill_value{};
  std::array<float, 2> skill_time{};
};

struct Debug {
  static inline bool is_on = false;                 // ./play --debug
  static inline bool is_skip_script = false;        // tutorials skip their stories
  static inline bool is_login_bonus_play = true;    // if false, the daily presents come without their scene
  static inline bool is_puzzle_time_short = false;  // a puzzle lasts ten seconds
  // The puzzle scene opens the settings for a test game instead of the map. Nothing is won or spent.
  static inline bool is_test_game = false;
  static inline DebugPuzzle puzzle;  // the last settings
};

}  // namespace state
