/*
 * Decides which squares a piece of furniture covers and whether it may stand there. A Footprint
 * turns position, direction and size into two inclusive corners, and the Floor tests these against
 * its square area.
 */
#include "wire/rules/floor.h"

#include <utility>

namespace wire::rules {

Footprint::Footprint(Point first, Direction direction, int32_t width, int32_t depth) : first(first) {
  // A piece turned sideways swaps its sides: 2 by 1 covers 1 by 2.
  if (direction != Direction::Top && direction != Direction::Bottom) std::swap(width, depth);
  last = first + Point{width - 1, depth - 1};
}

bool Footprint::Covers(Point square) const {
  return square.x >= first.x && square.x <= last.x && square.y >= first.y && square.y <= last.y;
}

Point InFrontOf(Point chair, Direction direction) {
  switch (direction) {
    case Direction::Top:
      return chair + Point{0, 1};
    case Direction::Left:
      return chair + Point{1, 0};
    case Direction::Bottom:
      return chair - Point{0, 1};
    case Direction::Right:
      return chair - Point{1, 0};
    case Direction::None:
      break;
  }
  return chair;
}

bool Floor::Holds(Point square) const {
  return square.x >= 0 && square.y >= 0 && square.x < size && square.y < size;
}

bool Floor::Fits(FurnitureCategory category, const Footprint& piece) const {
  const auto [first, last] = piece;
  if (category == FurnitureCategory::Wall || category == FurnitureCategory::WallPaper) {
    // Wall pieces lie on the line at `size`, just beyond the squares that Holds accepts.
    const bool left = last.x == size && first.y >= 0 && last.y < size;
    const bool right = last.y == size && first.x >= 0 && last.x < size;
    return left || right;
  }
  if (!Holds(first) || !Holds(last)) return false;
  // Keeps the squares at x 0 free from the entrance's y onwards; only floor pieces may lie there.
  const bool in_the_way = piece.first.x == 0 && last.y >= Entrance().y;
  return category == FurnitureCategory::Floor || !in_the_way;
}

}  // namespace wire::rules
