#include "state/cafe/cafe_map_geometry.h"

#include <algorithm>
#include <cmath>

namespace game {

Vec3 CafeMapGeometry::GetSquarePosition(int indexX, int indexY) const {
  return {StartingPoint.x + static_cast<float>(indexY - indexX) * SquareWidth / 2,
          StartingPoint.y + static_cast<float>(1 + indexX + indexY) * SquareHeight / 2, -10};
}

Vec3 CafeMapGeometry::GetSquarePosition(Vec2 currentPos) const {
  const Vec2 index = GetMapToQuarterIndex(currentPos);
  return GetSquarePosition(static_cast<int>(index.x), static_cast<int>(index.y));
}

Vec2 CafeMapGeometry::GetMapToQuarterIndex(Vec2 currentPos) const {
  const Vec2 from_corner = currentPos - StartingPoint.xy();
  const float up = from_corner.y / (SquareHeight / SquareWidth);  // as if squares were as high as wide
  Vec2 index = {(up - from_corner.x) / SquareWidth, (up + from_corner.x) / SquareWidth};
  // Cut off towards zero, places just before the front edges must give -1.
  if (index.x < 0) index.x -= 1;
  if (index.y < 0) index.y -= 1;
  return index;
}

Point CafeMapGeometry::GetWallSquare(Vec2 currentPos) const {
  const int size = UserReleaseHorizontal;
  const float columns = (currentPos.x - StartingPoint.x) / (SquareWidth / 2);
  const int along = std::clamp(size - static_cast<int>(std::lround(std::abs(columns))), 0, size - 1);
  return columns < 0 ? Point{size, along} : Point{along, size};
}

std::vector<Vec2> CafeMapGeometry::GetWallPositionList(bool isRight) const {
  std::vector<Vec2> places;
  if (isRight) {
    for (int x = UserReleaseHorizontal - 1; x >= 0; --x) {
      places.push_back(GetSquarePosition(x, UserReleaseVertical).xy());
    }
  } else {
    for (int y = UserReleaseVertical - 1; y >= 0; --y) {
      places.push_back(GetSquarePosition(UserReleaseHorizontal, y).xy());
    }
  }
  return places;
}

std::vector<Vec2> CafeMapGeometry::GetFloorPositionList() const {
  std::vector<Vec2> places;
  for (int y = 0; y < UserReleaseVertical; ++y) {
    for (int x = 0; x < UserReleaseHorizontal; ++x) {
      places.push_back(Vec2{static_cast<float>(x), static_cast<float>(y)} * SquareWidth);
    }
  }
  return places;
}

int CafeMapGeometry::GetDepth(Point square) const {
  const int depth = SquareDepthInterval * (UserReleaseHorizontal + UserReleaseVertical - square.x - square.y);
  return depth < 1 ? UserReleaseHorizontal * UserReleaseVertical : depth;
}

}  // namespace game
