#include "state/puzzle/puzzle_food_data.h"

namespace game {

using namespace PuzzleDefine;

PuzzleFoodData PuzzleFoodData::Food(uint64_t puzzleFoodId, int hp) {
  return {.FoodHp = hp,
          .DropId = puzzleFoodId,
          .ConnectionConditions = {EConnectionConditions::IdOk, EConnectionConditions::FirstOk},
          .RemoveConditions = {ERemoveConditions::HpZero}};
}

PuzzleFoodData PuzzleFoodData::Bom() {
  return {.DropId = BomId,
          .ObjType = EObjectType::Bom,
          .ObjTypeDetail = EObjectTypeDetail::NormalBom,
          .ConnectionConditions = {EConnectionConditions::FirstOnly, EConnectionConditions::FirstOk},
          .RemoveConditions = {ERemoveConditions::HpZero}};
}

}  // namespace game
