#pragma once
// The touch area of a piece of furniture.

#include "engine/ui/touch_area.h"
#include "game/names.h"
#include "state/cafe/furniture.h"

namespace game {

// The outline of the whole piece: its squares on the floor and everything above them, or its square of the
// wall. Beside a chair's back, what stands behind the chair can be touched. The object is in the centre of
// the piece's front square.
class CafeFurnitureTouch : public TouchArea {
 public:
  void SetShape(const state::FurniturePiece& item);
  bool Contains(Vec2 world) const override;

 private:
  Vec2 squares_;  // along the left and the right edge of the floor
  float height_ = 0;
  int back_ = 0;  // a chair's back: 1 right of the middle, -1 left of it
};

}  // namespace game
