/*
 * Converts between squares and positions on the map and derives the drawing depth of a square.
 * Everything is computed afresh from the front corner and the floor's size, so a change to either
 * takes effect with the next call. ToSquares is the inverse of GetSquarePosition.
 */
#include "state/cafe/cafe_map_geometry.h"

#include <algorithm>
#include <cmath>

namespace state {

engine::Vec3 CafeMapGeometry::GetSquarePosition(int index_x, int index_y) const {
  // The 1 lifts the position from the square's front corner to its centre. Square (1, 0) lies 70
  // to the left of the starting point and 85 above it.
  return {starting_point.x + static_cast<float>(index_y - index_x) * kSquareWidth / 2,
          starting_point.y + static_cast<float>(1 + index_x + index_y) * kSquareHeight / 2, -10};
}

engine::Vec2 CafeMapGeometry::ToSquares(engine::Vec2 place) const {
  const engine::Vec2 from_corner = place - starting_point.xy();
  const float up = from_corner.y / (kSquareHeight / kSquareWidth);  // as if squares were as high as wide
  // The centre of square (1, 0) is (-70, 85) from the corner: `up` is 140, which gives (1.5, 0.5).
  // An index of -0.2 becomes -1.2 below, and cutting it off gives -1.
  engine::Vec2 index = {(up - from_corner.x) / kSquareWidth, (up + from_corner.x) / kSquareWidth};
  // Callers cut off the fraction: positions just outside the front edges must give -1, not 0.
  if (index.x < 0) index.x -= 1;
  if (index.y < 0) index.y -= 1;
  return index;
}

Point CafeMapGeometry::GetWallSquare(engine::Vec2 place) const {
  const int size = floor_width;
  // Only the horizontal distance counts, in half squares. With size 6, a place 210 to the left
  // gives -3 and so {6, 3}. Straight above the front corner, the clamp turns 6 into 5 on the right
  // wall.
  const float columns = (place.x - starting_point.x) / (kSquareWidth / 2);
  const int along = std::clamp(size - static_cast<int>(std::lround(std::abs(columns))), 0, size - 1);
  return columns < 0 ? Point{size, along} : Point{along, size};
}

std::vector<engine::Vec2> CafeMapGeometry::GetLeftWall() const {
  std::vector<engine::Vec2> places;
  for (int y = floor_height - 1; y >= 0; --y) places.push_back(GetSquarePosition(floor_width, y).xy());
  return places;
}

std::vector<engine::Vec2> CafeMapGeometry::GetRightWall() const {
  std::vector<engine::Vec2> places;
  for (int x = floor_width - 1; x >= 0; --x) places.push_back(GetSquarePosition(x, floor_height).xy());
  return places;
}

std::vector<engine::Vec2> CafeMapGeometry::GetFloorTiles() const {
  std::vector<engine::Vec2> places;
  for (int y = 0; y < floor_height; ++y) {
    for (int x = 0; x < floor_width; ++x) {
      places.push_back(engine::Vec2{static_cast<float>(x), static_cast<float>(y)} * kSquareWidth);
    }
  }
  return places;
}

int CafeMapGeometry::GetDepth(Point square) const {
  const int depth = kSquareDepthInterval * (floor_width + floor_height - square.x - square.y);
  // On a floor of 6, square (0, 0) has depth 600 and (5, 5) has 100. The far corner (6, 6) would
  // get 0 and takes 36 instead, so depths stay positive.
  return depth < 1 ? floor_width * floor_height : depth;
}

}  // namespace state
