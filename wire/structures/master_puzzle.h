#pragma once
// Master tables: puzzle skills, maps and stages.

#include <cstdint>
#include <string>

#include "wire/record.h"

namespace wire {

// One puzzle skill.
TABLE(PuzzleSkill) {
  WIRE(Id<struct PuzzleSkill>, id);
  WIRE(std::string, name);
  WIRE(std::string, flavor_text);
};

// One step of a skill's presentation: cut-in, board effects, range sweep, target effects and their sounds.
TABLE(PuzzleSkillEffect) {
  WIRE(Id<struct PuzzleSkillEffect>, id);
  WIRE(Id<struct PuzzleSkill>, puzzle_skill_id);
  WIRE(int32_t, order_no);  // among the skill's effects
  WIRE(bool, cutin_flag);
  WIRE(std::string, cutin_sound_name);
  WIRE(bool, back_effect_flag);
  WIRE(bool, whole_effect_action_flag);
  WIRE(bool, whole_effect_flag);
  WIRE(std::string, whole_sound_name);
  WIRE(bool, whole_after_range_effect_action_flag);
  WIRE(bool, whole_after_range_effect_flag);
  WIRE(float, range_start);  // of the sweep over the board
  WIRE(float, range_end);
  WIRE(float, next_line_wait_time);  // seconds between two lines of the sweep
  WIRE(std::string, whole_after_sound_name);
  WIRE(bool, range_end_after_effect_flag);
  WIRE(std::string, range_end_after_sound_name);
  WIRE(bool, target_effect_action_flag);
  WIRE(bool, target_effect_flag);
  WIRE(std::string, target_effect_sound_name);
  WIRE(bool, target_effect_after_end_effect_flag);
  WIRE(std::string, target_effect_after_end_effect_sound_name);
  WIRE(bool, bom_effect_flag);
  WIRE(std::string, bom_effect_sound_name);
  WIRE(bool, select_delete_effect_flag);
  WIRE(std::string, select_delete_effect_sound_name);
};

// One level of a skill.
TABLE(PuzzleSkillLevelInfo) {
  WIRE(Id<struct PuzzleSkillLevelInfo>, id);
  WIRE(Id<struct PuzzleSkill>, puzzle_skill_id);
  WIRE(int32_t, unlock_lv);  // card level
  WIRE(int32_t, get_rare_food_num);
  WIRE(int32_t, need_trigger_num);  // pieces to link before the skill is ready
  WIRE(std::string, effect_name);
};

// How one part of a skill chooses and hits its targets.
TABLE(PuzzleSkillPattern) {
  WIRE(Id<struct PuzzleSkillPattern>, id);
  WIRE(Id<struct PuzzleSkill>, puzzle_skill_id);
  WIRE(int32_t, skill_pattern);   // which of the puzzle skills runs
  WIRE(int32_t, effect_pattern);  // which line pattern chooses the targets
  WIRE(uint64_t, puzzle_skill_type);
  WIRE(int32_t, target_type);  // which pieces are targets
  WIRE(float, ratio);
};

// The strength of a skill type from a card level on.
TABLE(PuzzleSkillTypeEffect) {
  WIRE(Id<struct PuzzleSkillTypeEffect>, id);
  WIRE(uint64_t, puzzle_skill_type);
  WIRE(int32_t, unlock_lv);  // card level
  WIRE(int32_t, effect_area);
  WIRE(float, effect_value);
  WIRE(float, effect_time);
};

// One map of stages.
TABLE(WorldMap) {
  WIRE(Id<struct WorldMap>, id);
  WIRE(std::string, name);
  WIRE(int32_t, map_type);  // WorldMapType
};

// One puzzle stage.
TABLE(Stage) {
  WIRE(Id<struct Stage>, id);
  WIRE(Id<struct WorldMap>, world_map_id);
  WIRE(int32_t, position);
  WIRE(std::string, name);
  WIRE(std::string, detail);
  WIRE(int32_t, release_lv);  // café level
  WIRE(int32_t, cost);        // hearts
  WIRE(int32_t, stage_status);
  WIRE(int32_t, play_limit);
  WIRE(int32_t, mode);
  WIRE(int32_t, mode_limit);    // seconds
  WIRE(uint64_t, gimmick_id1);  // 0 for none
  WIRE(uint64_t, gimmick_id2);
  WIRE(uint64_t, gimmick_id3);
  WIRE(Id<struct Vege>, vege_id1);  // the pieces that fall on the board
  WIRE(Id<struct Vege>, vege_id2);
  WIRE(Id<struct Vege>, vege_id3);
  WIRE(Id<struct Vege>, vege_id4);
  WIRE(Id<struct Vege>, vege_id5);
  WIRE(int32_t, level_up_combo_num);  // links that make a big piece
  WIRE(int32_t, fever_time);          // seconds
  WIRE(int32_t, fever_up_time);       // seconds added to a running fever
  WIRE(int32_t, fever_vege_num);      // pieces to link for a fever
  WIRE(int32_t, add_vege_per_score);
  WIRE(int32_t, add_vege_max);
};

// One score rank of a stage.
TABLE(StageScore) {
  WIRE(Id<struct StageScore>, id);
  WIRE(Id<struct Stage>, stage_id);
  WIRE(int32_t, boundary_score);  // lowest score of the rank
  WIRE(int32_t, rank);            // ScoreRank
  WIRE(int32_t, get_exp);
  WIRE(int32_t, get_food_num1);  // foods won of each kind
  WIRE(int32_t, get_food_num2);
  WIRE(int32_t, get_food_num3);
  WIRE(int32_t, get_food_num4);
  WIRE(int32_t, get_food_num5);
};

}  // namespace wire
