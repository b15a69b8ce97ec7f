#pragma once
// The rules of one piece on the puzzle board.

#include <cstdint>
#include <vector>

namespace game {

namespace PuzzleDefine {

enum class EObjectType { Food = 1, Bom = 2, BigFood = 3 };
enum class EObjectTypeDetail { None = 0, NormalBom = 1, GimmickBom = 2 };

// When another piece may link to this one.
enum class EConnectionConditions {
  Null = -1,
  Ng = 0,
  IdOk = 1,
  FirstOk = 2,
  FirstOnly = 3,
  Connection7Type = 4
};

// When it may be removed.
enum class ERemoveConditions { Null = -1, None = 0, HpZero = 1, BomOnly = 2, BomOrNearChain = 3 };

// Bombs, and all else that is no food of the master data.
constexpr uint64_t BomId = 999;

}  // namespace PuzzleDefine

struct PuzzleFoodData {
  int FoodHp = 1;  // how often it must be hit
  uint64_t DropId = 0;
  PuzzleDefine::EObjectType ObjType = PuzzleDefine::EObjectType::Food;
  PuzzleDefine::EObjectTypeDetail ObjTypeDetail = PuzzleDefine::EObjectTypeDetail::None;
  int GetItemCount = 1;                     // how many foods it yields
  std::vector<uint64_t> ConnectionOtherId;  // it links to these foods too
  std::vector<PuzzleDefine::EConnectionConditions> ConnectionConditions;
  std::vector<PuzzleDefine::ERemoveConditions> RemoveConditions;  // all must hold

  // Whether the two have a food in common to which they link.
  bool CheckConnectionId(const PuzzleFoodData& other) const;

  // An ordinary piece of a food, the bomb, and a seed, which no finger can link.
  static PuzzleFoodData Food(uint64_t puzzleFoodId, int hp);
  static PuzzleFoodData Bom();
  static PuzzleFoodData Seed();
};

}  // namespace game
