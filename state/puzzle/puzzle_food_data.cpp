/*
 * Builds the rule sets that ordinary foods, bombs and seeds start with, and tells whether two sets
 * share an id to link by.
 */
#include "state/puzzle/puzzle_food_data.h"

#include <algorithm>

namespace game {

using namespace PuzzleDefine;

// Treats DropId and ConnectionOtherId of each side as one set and looks for an overlap, so it
// doesn't matter which piece asks: 5 with {7} links to 8 with {7}.
bool PuzzleFoodData::CheckConnectionId(const PuzzleFoodData& other) const {
  const auto links_to = [this](uint64_t id) {
    return id == DropId || std::ranges::count(ConnectionOtherId, id) > 0;
  };
  return links_to(other.DropId) || std::ranges::any_of(other.ConnectionOtherId, links_to);
}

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

// Both remove conditions must hold, so a hit alone isn't enough. With GetItemCount 0 it yields no
// food.
PuzzleFoodData PuzzleFoodData::Seed() {
  return {.DropId = BomId,
          .GetItemCount = 0,
          .ConnectionConditions = {EConnectionConditions::Ng},
          .RemoveConditions = {ERemoveConditions::BomOrNearChain, ERemoveConditions::HpZero}};
}

}  // namespace game
