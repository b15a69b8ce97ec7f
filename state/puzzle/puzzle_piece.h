#pragma once
// One piece on the puzzle board.

#include <memory>
#include <vector>

#include "engine/object/ref.h"
#include "state/puzzle/piece_rules.h"
#include "state/puzzle/puzzle_rules.h"

namespace state {

class PuzzleGimmickBase;

struct PuzzlePiece {
  int kind = -1;                           // which of the stage's foods; -1 for bombs and seeds
  int plus = 0;                            // 1 for a large one
  PieceRules rules;                        // its own copy: hits are counted there
  float bomb_distance = 0;                 // how far it reaches as a bomb
  engine::Ref<PuzzleGimmickBase> gimmick;  // what marks it

  // The slot in the pool of the object that shows it, and that object's position after the last physics step.
  size_t slot = 0;
  engine::Vec2 place;

  bool IsFood() const { return kind >= 0; }
  bool IsBomb() const { return rules.object_type == PuzzleRules::ObjectType::Bomb; }
  bool IsSeed() const { return !IsFood() && !IsBomb(); }
  // Width of its picture.
  float Size() const {
    return PuzzleRules::kPieceSize * (1 + PuzzleRules::kLargeByMore * static_cast<float>(plus));
  }
  // The number of foods that it counts for in a chain.
  int Items() const { return rules.get_item_count + plus; }
};

// A piece that has left the board never comes back: the next piece that falls is a new object, even if the
// same slot shows it.
using Piece = std::shared_ptr<PuzzlePiece>;
using Pieces = std::vector<Piece>;

// The number of foods that these pieces count for.
inline int CountItems(const Pieces& foods) {
  int count = 0;
  for (const Piece& food : foods) count += food->Items();
  return count;
}

}  // namespace state
