#pragma once
// The squares below a piece of furniture, while the layout is edited.

#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/cafe/furniture.h"

namespace game {

// Its object must be in the centre of the piece's front square.
class CafeFurnitureSquares : public Component {
 public:
  // Green if the piece can be placed there. Chairs also show their direction, and whether there is a table.
  void Show(const state::FurnitureKind& kind, state::Direction direction, bool is_free, bool has_table);

 private:
  FIELDS(Ref<Sprite>, Square_, WallSquare_);
  FIELDS(Ref<Object>, DirectionMarker_, NoTableIcon_);
};

}  // namespace game
