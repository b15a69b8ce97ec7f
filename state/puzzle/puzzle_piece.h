#pragma once
// One piece on the puzzle board.

#include <memory>
#include <vector>

#include "engine/object/ref.h"
#include "state/puzzle/puzzle_define.h"
#include "state/puzzle/puzzle_food_data.h"

namespace state {

class PuzzleGimmickBase;

struct PuzzlePiece {
  int kind = -1;                           // which of the stage's foods; -1 for bombs and seeds
  int plus = 0;                            // 1 for a large one
  PuzzleFoodData data;                     // its own: hits are counted there
  float bomb_distance = 0;                 // how far it reaches as a bomb
  engine::Ref<PuzzleGimmickBase> gimmick;  // what marks it

  // What shows it, by its place in the pool; and where that stands since the last step of the physics.
  size_t slot = 0;
  engine::Vec2 place;

  bool IsFood() const { return kind >= 0; }
  bool IsBomb() const { return data.object_type == PuzzleDefine::ObjectType::Bomb; }
  bool IsSeed() const { return !IsFood() && !IsBomb(); }
  // Width of its picture.
  float Size() const {
    return PuzzleDefine::kPieceSize * (1 + PuzzleDefine::kLargeByMore * static_cast<float>(plus));
  }
  // For how many foods it counts in a chain.
  int Items() const { return data.get_item_count + plus; }
};

// A piece that left the board lives on with whoever still holds it, and never comes back: what falls next is
// a piece of its own, also if the same picture shows it.
using Piece = std::shared_ptr<PuzzlePiece>;
using Pieces = std::vector<Piece>;

// For how many foods they count together.
inline int CountItems(const Pieces& foods) {
  int count = 0;
  for (const Piece& food : foods) count += food->Items();
  return count;
}

}  // namespace state
