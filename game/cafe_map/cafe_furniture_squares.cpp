/*
 * Shows the floor squares or the wall square of a piece, coloured by whether the place is free,
 * and adds a direction marker and a missing-table icon for chairs. Each call sets every part anew,
 * so one object can serve different pieces in turn.
 */
#include "game/cafe_map/cafe_furniture_squares.h"

#include "engine/object/description.h"
#include "state/cafe/cafe_map_geometry.h"

namespace game {
namespace {

using state::FurnitureCategory;

constexpr Colour kFree = Colour::FromRgba(0x7BDC6AFF), kTaken = Colour::FromRgba(0xF4607AFF);

}  // namespace

COMPONENT(CafeFurnitureSquares)

void CafeFurnitureSquares::Show(const state::FurnitureKind& kind, state::Direction direction, bool is_free,
                                bool has_table) {
  const bool is_on_wall = kind.category == FurnitureCategory::WallPaper;
  const bool is_chair = kind.category == FurnitureCategory::Chair;
  const bool is_left = direction == state::Direction::Left || direction == state::Direction::Right;
  Square_->object().SetActive(!is_on_wall);
  WallSquare_->object().SetActive(is_on_wall);
  for (const Ref<Sprite>& square : {Square_, WallSquare_}) square->SetColour(is_free ? kFree : kTaken);
  WallSquare_->SetFlip(is_left, false);
  // It is rotated, so that its width runs to the upper right.
  const wire::rules::Footprint squares({}, direction, kind.base_width_x, kind.base_width_y);
  Square_->SetSize(Vec2{static_cast<float>(squares.last.y + 1), static_cast<float>(squares.last.x + 1)} *
                   state::CafeMapGeometry::kSquareWidth);

  DirectionMarker_->SetActive(is_chair);
  const bool is_back = direction == state::Direction::Top || direction == state::Direction::Left;
  const bool is_to_the_right = direction == state::Direction::Top || direction == state::Direction::Right;
  // One picture is mirrored for all four directions: Top gives (1, 1), Right (1, -1), Left (-1, 1)
  // and Bottom (-1, -1).
  DirectionMarker_->SetScale({is_to_the_right ? 1.f : -1.f, is_back ? 1.f : -1.f, 1});
  NoTableIcon_->SetActive(is_chair && !has_table);
}

}  // namespace game
