#include "game/cafe_map/cafe_furniture_touch.h"

#include <algorithm>
#include <cmath>

#include "engine/object/description.h"
#include "state/cafe/cafe_map_geometry.h"

namespace game {
namespace {

constexpr float kWidth = state::CafeMapGeometry::kSquareWidth,
                kHeight = state::CafeMapGeometry::kSquareHeight;
constexpr float kLowest = 40;  // makes flat pieces as easy to touch as a stool

}  // namespace

COMPONENT(CafeFurnitureTouch)

void CafeFurnitureTouch::SetShape(const state::FurniturePiece& item) {
  squares_ = {static_cast<float>(item.WidthX()), static_cast<float>(item.WidthY())};
  height_ = static_cast<float>(item.height);
  if (item.category != state::FurnitureCategory::Carpet) height_ = std::max(height_, kLowest);
  back_ = 0;
  if (item.category == state::FurnitureCategory::Chair) {
    const bool is_right =
        item.direction == state::Direction::Left || item.direction == state::Direction::Bottom;
    back_ = is_right ? 1 : -1;
  }
  // Only the inner side of a wall's square is visible.
  if (item.category == state::FurnitureCategory::WallPaper) {
    const bool is_left =
        item.direction == state::Direction::Left || item.direction == state::Direction::Right;
    (is_left ? squares_.x : squares_.y) = 0;
  }
}

bool CafeFurnitureTouch::Contains(Vec2 world) const {
  // In squares, from the front corner. A point is on the piece if it is at most the piece's height above one
  // of its squares.
  const Vec2 middle = object().WorldPosition().xy();
  const float across = (world.x - middle.x) / kWidth, up = (world.y - middle.y) / kHeight + 0.5f;
  const float nearest = std::abs(across);
  const float farthest = std::min(squares_.x + across, squares_.y - across);
  const float height = across * static_cast<float>(back_) < 0 ? kLowest : height_;
  return std::max(nearest, up - height / kHeight) <= std::min(farthest, up);
}

}  // namespace game
