#pragma once
// Where a piece of furniture can be touched.

#include "engine/ui/touch_area.h"
#include "game/names.h"
#include "state/cafe/furniture_data.h"

namespace game {

// The outline of the whole piece: its squares on the floor and all that rises above them, or its square of
// the wall. Its object stands in the middle of the piece's front square.
class CafeFurnitureTouch : public TouchArea {
 public:
  void SetShape(const state::FurniturePiece& item);
  bool Contains(Vec2 world) const override;

 private:
  Vec2 squares_;  // along the left and the right edge of the floor
  float height_ = 0;
};

}  // namespace game
