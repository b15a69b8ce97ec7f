#pragma once
// The rules of one piece on the puzzle board.

#include <cstdint>
#include <vector>

#include "wire/id.h"

namespace wire {
struct Vege;
}

namespace state {

namespace PuzzleRules {

enum class ObjectType { Food = 1, Bomb = 2, BigFood = 3 };
enum class ObjectTypeDetail { None = 0, NormalBomb = 1, GimmickBomb = 2 };

// How a piece can be linked.
enum class ConnectionConditions {
  Null = -1,
  Ng = 0,              // not at all
  IdOk = 1,            // to its own kind
  FirstOk = 2,         // also as the first of a chain
  FirstOnly = 3,       // only as the first of a chain
  Connection7Type = 4  // only after six other pieces
};

// What removes it from the board.
enum class RemoveConditions {
  Null = -1,
  None = 0,            // nothing
  HpZero = 1,          // its last hit
  BombOnly = 2,        // bombs
  BombOrNearChain = 3  // bombs, and chains that its gimmick says have reached it
};

// The id of bombs, and of everything else that is no food in the master data.
constexpr uint64_t kBombId = 999;

}  // namespace PuzzleRules

struct PieceRules {
  int food_hp = 1;  // hits until it is removed
  wire::Id<wire::Vege> drop_id;
  PuzzleRules::ObjectType object_type = PuzzleRules::ObjectType::Food;
  PuzzleRules::ObjectTypeDetail object_type_detail = PuzzleRules::ObjectTypeDetail::None;
  int get_item_count = 1;                                 // how many foods it yields
  std::vector<wire::Id<wire::Vege>> connection_other_id;  // it links to these foods too
  std::vector<PuzzleRules::ConnectionConditions> connection_conditions;
  std::vector<PuzzleRules::RemoveConditions> remove_conditions;  // all must hold

  // Whether both link to a common food.
  bool CanLinkTo(const PieceRules& other) const;

  // The data of an ordinary food, of a bomb, and of a seed, which can't be linked.
  static PieceRules Food(wire::Id<wire::Vege> piece, int hp);
  static PieceRules Bomb();
  static PieceRules Seed();
};

}  // namespace state
