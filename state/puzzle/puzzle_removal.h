#pragma once
// What becomes of a chain when the finger lets go: it is taken, it explodes, or nothing happens.

#include "state/puzzle/puzzle_model.h"

namespace state {

// Whether a hit of this damage takes the piece off the board; `root_bomb`: by a bomb.
bool CanRemove(const PuzzlePiece& food, bool root_bomb, int damage);

// What one hit takes around a piece; a bomb also reaches what only bombs can take. Never the chain.
Pieces GetBombTarget(const PuzzleModel& model, const PuzzlePiece& around, float distance);
// All pieces whose edge lies nearer to a place than that, in units.
Pieces GetBombTarget(const PuzzleModel& model, engine::Vec2 place, float distance, bool is_food_only);

// Makes it a large one. False if it can't grow: it is one, or a bomb.
bool SetPlusFood(PuzzlePiece& food);

// What a chain came to.
struct Taken {
  int pieces = 0;          // none: all of them stay
  int count = 0;           // the foods they count for
  Piece last;              // where the chain ended
  bool has_blast = false;  // something exploded
  Pieces grown;            // what a long chain has made large
};

// Ends the chain. It needs so many pieces; a shorter one is forgotten, but a bomb that was tapped
// (`last_touch_same_object`) goes off. What is taken waits in remove_now_food, its points are in the score.
//
// Pieces that can stand more than one hit leave the chain and keep the dent. Marked pieces explode on the
// way.
Taken RemoveSelectFood(
    PuzzleModel& model, bool last_touch_same_object,
    int remove_lowest_count = PuzzleDefine::kFoodRemoveLowestCount,
    PuzzleDefine::PuzzleRemoveFoodSpeed speed = PuzzleDefine::PuzzleRemoveFoodSpeed::Normal);

}  // namespace state
