#include "game/cafe_map/cafe_furniture_touch.h"

#include <algorithm>

#include "engine/object/description.h"
#include "state/cafe/cafe_map_geometry.h"

namespace game {
namespace {

constexpr float kWidth = state::CafeMapGeometry::kSquareWidth,
                kHeight = state::CafeMapGeometry::kSquareHeight;
constexpr float kLowest = 40;  // flat things are as easy to touch as a stool

}  // namespace

COMPONENT(CafeFurnitureTouch)

void CafeFurnitureTouch::SetShape(const state::FurniturePiece& item) {
  squares_ = {static_cast<float>(item.WidthX()), static_cast<float>(item.WidthY())};
  height_ = static_cast<float>(item.height);
  if (item.category != state::CafeDefine::FurnitureCategory::Carpet) height_ = std::max(height_, kLowest);
  // Of a wall's square one sees only the side that looks into the room.
  if (item.category == state::CafeDefine::FurnitureCategory::WallPaper) {
    const bool is_left =
        item.direction == state::Direction::Left || item.direction == state::Direction::Right;
    (is_left ? squares_.x : squares_.y) = 0;
  }
}

bool CafeFurnitureTouch::Contains(Vec2 world) const {
  // From the front corner, in squares. A point is on the piece if it lies so far above a point of the floor
  // below the piece as that may rise.
  const Vec2 middle = object().WorldPosition().xy();
  const float across = (world.x - middle.x) / kWidth, up = (world.y - middle.y) / kHeight + 0.5f;
  const float nearest = std::abs(across);
  const float farthest = std::min(squares_.x + across, squares_.y - across);
  return std::max(nearest, up - height_ / kHeight) <= std::min(farthest, up);
}

}  // namespace game
