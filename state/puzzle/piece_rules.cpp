/*
 * Decides whether two pieces share a food, and builds the default rules for foods, bombs and
 * seeds.
 */
#include "state/puzzle/piece_rules.h"

#include <algorithm>

namespace state {

using namespace PuzzleRules;

// Compares every id of one piece, its own and the additional ones, with every id of the other.
// Pieces 1 and 2 thus link if both list 5, though neither lists the other.
bool PieceRules::CanLinkTo(const PieceRules& other) const {
  const auto links_to = [this](wire::Id<wire::Vege> id) {
    return id == drop_id || std::ranges::count(connection_other_id, id) > 0;
  };
  return links_to(other.drop_id) || std::ranges::any_of(other.connection_other_id, links_to);
}

PieceRules PieceRules::Food(wire::Id<wire::Vege> piece, int hp) {
  return {.food_hp = hp,
          .drop_id = piece,
          .connection_conditions = {ConnectionConditions::IdOk, ConnectionConditions::FirstOk},
          .remove_conditions = {RemoveConditions::HpZero}};
}

PieceRules PieceRules::Bomb() {
  return {.drop_id = kBombId,
          .object_type = ObjectType::Bomb,
          .object_type_detail = ObjectTypeDetail::NormalBomb,
          .connection_conditions = {ConnectionConditions::FirstOnly, ConnectionConditions::FirstOk},
          .remove_conditions = {RemoveConditions::HpZero}};
}

// Shares its drop_id with bombs, but object_type stays Food. Ng alone already refuses any link.
PieceRules PieceRules::Seed() {
  return {.drop_id = kBombId,
          .get_item_count = 0,
          .connection_conditions = {ConnectionConditions::Ng},
          .remove_conditions = {RemoveConditions::BombOrNearChain, RemoveConditions::HpZero}};
}

}  // namespace state
