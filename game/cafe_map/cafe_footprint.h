#pragma once
// The squares below a piece of furniture, while the layout is edited.

#include "engine/draw/sprite.h"
#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace game {

// Stands where the piece does, in the middle of its front square.
class CafeFootprint : public Component {
 public:
  // Green if the piece may stand there. Chairs also show where they look, and whether a table is there.
  void Show(const state::FurnitureKind& kind, state::Direction direction, bool is_free, bool has_table);

 private:
  FIELDS(Ref<Sprite>, Square_, WallSquare_);
  FIELDS(Ref<Object>, DirectionMarker_, NoTableIcon_);
};

}  // namespace game
