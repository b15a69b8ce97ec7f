#pragma once
// Master tables: puzzle skills, maps and stages.

#include "wire/record.h"

namespace wire {

// One puzzle skill.
TABLE(PuzzleSkill) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);         // skill name
  WIRE(std::string, flavor_text);  // skill description
};

// One step of a skill's presentation: cut-in, board effects, range sweep, target effects and their sounds.
TABLE(PuzzleSkillEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, puzzle_skill_id);
  WIRE(int32_t, order_no);               // order of the effect among the skill's effects (ascending)
  WIRE(bool, cutin_flag);                // show the cut-in picture
  WIRE(std::string, cutin_sound_name);   // sound cue of the cut-in
  WIRE(bool, back_effect_flag);          // show the background effect
  WIRE(bool, whole_effect_action_flag);  // play the whole-board effect's action
  WIRE(bool, whole_effect_flag);         // show the whole-board effect
  WIRE(std::string, whole_sound_name);   // sound cue of the whole-board effect
  WIRE(bool, whole_after_range_effect_action_flag);  // play the range effect after the board effect
  WIRE(bool, whole_after_range_effect_flag);      // show the range effect that follows the whole-board effect
  WIRE(float, range_start);                       // where the range sweep starts on the board
  WIRE(float, range_end);                         // where the range sweep ends
  WIRE(float, next_line_wait_time);               // seconds between two lines of the sweep
  WIRE(std::string, whole_after_sound_name);      // sound cue after the whole-board effect
  WIRE(bool, range_end_after_effect_flag);        // show an effect when the sweep ends
  WIRE(std::string, range_end_after_sound_name);  // sound cue when the sweep ends
  WIRE(bool, target_effect_action_flag);          // play the action on each target piece
  WIRE(bool, target_effect_flag);                 // show the effect on each target piece
  WIRE(std::string, target_effect_sound_name);    // sound cue of the target effect
  WIRE(bool, target_effect_after_end_effect_flag);  // show an effect after the target effect ends
  WIRE(std::string, target_effect_after_end_effect_sound_name);  // sound cue after the target effect ends
  WIRE(bool, bom_effect_flag);                                   // show the bomb effect
  WIRE(std::string, bom_effect_sound_name);                      // sound cue of the bomb effect
  WIRE(bool, select_delete_effect_flag);               // show the effect of removing the chosen pieces
  WIRE(std::string, select_delete_effect_sound_name);  // sound cue of removing the chosen pieces
};

// One level of a skill.
TABLE(PuzzleSkillLevelInfo) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, puzzle_skill_id);
  WIRE(int32_t, unlock_lv);          // card level from which this skill level applies
  WIRE(int32_t, get_rare_food_num);  // rare foods that the skill level yields
  WIRE(int32_t, need_trigger_num);   // how many triggers the skill needs before it can be used
  WIRE(std::string, effect_name);    // name of the skill level's effect
};

// How one part of a skill chooses and hits its targets.
TABLE(PuzzleSkillPattern) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, puzzle_skill_id);
  WIRE(int32_t, skill_pattern);   // which of the puzzle skills runs
  WIRE(int32_t, effect_pattern);  // which line pattern chooses the targets
  WIRE(uint64_t, puzzle_skill_type);
  WIRE(int32_t, target_type);  // which pieces are targets
  WIRE(float, ratio);          // ratio of the pattern
};

// The strength of a skill type from a card level on.
TABLE(PuzzleSkillTypeEffect) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, puzzle_skill_type);
  WIRE(int32_t, unlock_lv);    // card level from which the row applies
  WIRE(int32_t, effect_area);  // size of the affected area
  WIRE(float, effect_value);   // strength of the effect
  WIRE(float, effect_time);    // seconds the effect lasts
};

// One map of stages.
TABLE(WorldMap) {
  WIRE(uint64_t, id);
  WIRE(std::string, name);  // map name
  WIRE(int32_t, map_type);  // SymbolDefine::WorldMapType: 1 normal, 2 event
};

// One puzzle stage.
TABLE(Stage) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, world_map_id);       // the WorldMap on which the stage stands
  WIRE(int32_t, position);            // the stage's place on the map
  WIRE(std::string, name);            // stage name
  WIRE(std::string, detail);          // stage description
  WIRE(int32_t, release_lv);          // café level that opens the stage
  WIRE(int32_t, cost);                // stamina points that one play uses
  WIRE(int32_t, stage_status);        // status value of the server's row
  WIRE(int32_t, play_limit);          // play limit of the stage
  WIRE(int32_t, mode);                // game mode of the stage
  WIRE(int32_t, mode_limit);          // time limit of a play in seconds
  WIRE(uint64_t, gimmick_id1);        // first gimmick of the board (0 for none)
  WIRE(uint64_t, gimmick_id2);        // second gimmick
  WIRE(uint64_t, gimmick_id3);        // third gimmick
  WIRE(uint64_t, vege_id1);           // first of the five Vege (puzzle foods) that fall on the board
  WIRE(uint64_t, vege_id2);           // second puzzle food
  WIRE(uint64_t, vege_id3);           // third puzzle food
  WIRE(uint64_t, vege_id4);           // fourth puzzle food
  WIRE(uint64_t, vege_id5);           // fifth puzzle food
  WIRE(int32_t, level_up_combo_num);  // chain length that makes a big food
  WIRE(int32_t, fever_time);          // seconds of a fever
  WIRE(int32_t, fever_up_time);       // seconds added to a running fever
  WIRE(int32_t, fever_vege_num);      // foods to link for a fever
  WIRE(int32_t, add_vege_per_score);  // added-food value of the server's row (per score)
  WIRE(int32_t, add_vege_max);        // added-food value of the server's row (most)
};

// One score rank of a stage.
TABLE(StageScore) {
  WIRE(uint64_t, id);
  WIRE(uint64_t, stage_id);
  WIRE(int32_t, boundary_score);  // lowest score of the rank
  WIRE(int32_t, rank);            // the rank, SymbolDefine::ScoreRank (1 D to 6 SS)
  WIRE(int32_t, get_exp);         // experience won at this rank
  WIRE(int32_t, get_food_num1);   // foods won of the stage's first puzzle food at this rank
  WIRE(int32_t, get_food_num2);   // of the second puzzle food
  WIRE(int32_t, get_food_num3);   // of the third puzzle food
  WIRE(int32_t, get_food_num4);   // of the fourth puzzle food
  WIRE(int32_t, get_food_num5);   // of the fifth puzzle food
};

}  // namespace wire
