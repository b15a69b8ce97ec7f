#pragma once
// The objects that show the pieces of the board.

#include <vector>

#include "game/puzzle/puzzle_food.h"
#include "state/puzzle/puzzle_piece.h"

namespace game {

// Creates them once and reuses them: nothing is created during a game.
class PuzzleFoodPool : public Component {
 public:
  // Creates the objects, and loads the pictures of these foods. Call it before the screen is visible.
  void Init(const std::vector<wire::Id<wire::Vege>>& foods);

  // Turns a free object into a piece of this food, above the board, from where it falls. Returns its slot.
  size_t CreateObject(wire::Id<wire::Vege> puzzle_food_id);
  PuzzleFood& At(size_t slot) const { return *foods_[slot]; }
  PuzzleFood& Of(const state::PuzzlePiece& food) const { return At(food.slot); }
  // Frees an object, and destroys what is attached to it, such as a gimmick's mark.
  void RemoveObject(size_t slot);

  // Shows a puff where something has vanished. Does nothing if all puffs are in use.
  void AddFoodVanish(Vec2 place);

 private:
  FIELDS(Ref<Object>, Foods_, Effects_);
  std::vector<Ref<PuzzleFood>> foods_;
  std::vector<Ref<Object>> puffs_;
  std::vector<OutcomeOf<AssetRef>> pictures_;  // keep the pictures of all pieces loaded
};

}  // namespace game
