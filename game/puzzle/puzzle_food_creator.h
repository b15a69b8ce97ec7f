#pragma once
// The things that show the pieces of the board.

#include "game/puzzle/ui_food_object.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

// Makes them once, and hands them out again and again: nothing is built while the player plays.
class PuzzleFoodCreator : public Component {
 public:
  // Makes them, and brings the pictures of these foods into memory. Call it behind the curtain.
  void Init(const std::vector<wire::Id<wire::Vege>>& foods);

  // A free one as a piece of this food, above the board, from where it falls. Gives its place in the pool.
  size_t CreateObject(wire::Id<wire::Vege> puzzle_food_id);
  UIFoodObject& At(size_t slot) const { return *foods_[slot]; }
  UIFoodObject& Of(const state::PuzzlePiece& food) const { return At(food.slot); }
  // It is free again. What hangs on it, such as a gimmick's mark, goes.
  void RemoveObject(size_t slot);

  // A puff where something has vanished. With too many at once, one goes without.
  void AddFoodVanish(Vec2 place);

 private:
  FIELDS(Ref<Object>, Foods_, Effects_);
  std::vector<Ref<UIFoodObject>> foods_;
  std::vector<Ref<Object>> puffs_;
  std::vector<OutcomeOf<AssetRef>> pictures_;  // of all pieces, which come and go
};

}  // namespace game
