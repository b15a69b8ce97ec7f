#pragma once
// The positions and the drawing order of the café's squares.

#include <vector>

#include "engine/object/geometry.h"
#include "state/cafe/point.h"

namespace state {

// The floor is a diamond. Square (0, 0) is its front corner; x grows to the upper left, y to the upper right.
// The two back walls are one more column and row of squares: x = H on the left, y = V on the right.
class CafeMapGeometry {
 public:
  // The size of a square's diamond on the map.
  static constexpr float kSquareWidth = 140;
  static constexpr float kSquareHeight = 85;
  // Depths of neighbouring squares differ by this much; nearer ones have the larger depth.
  static constexpr int kSquareDepthInterval = 50;

  // `starting_point` is the front corner on the map.
  explicit CafeMapGeometry(engine::Vec3 starting_point) : starting_point(starting_point) {}

  engine::Vec3 starting_point;
  int floor_width = 0;   // H, the floor's size in x
  int floor_height = 0;  // V, in y; always equal to H

  wire::rules::Floor Floor() const { return {floor_width}; }
  // Customers come in at one square; the shop window covers the two behind it.
  Point EntrancePoint() const { return Floor().Entrance(); }
  Point ShopWindowPoint() const { return Floor().ShopWindow(); }

  // The centre of a square.
  engine::Vec3 GetSquarePosition(int index_x, int index_y) const;
  engine::Vec3 GetSquarePosition(Point square) const { return GetSquarePosition(square.x, square.y); }
  // Converts a position on the map to squares: its whole part is the square there.
  engine::Vec2 ToSquares(engine::Vec2 place) const;
  // The back wall's square above or below a position, or the nearest one beside it.
  Point GetWallSquare(engine::Vec2 place) const;
  engine::Vec3 GetShopWindowPosition() const { return GetSquarePosition(ShopWindowPoint()); }
  // The centres of a back wall's squares, from the far corner to the front.
  std::vector<engine::Vec2> GetLeftWall() const;
  std::vector<engine::Vec2> GetRightWall() const;
  // The positions of the floor's tiles in a flat grid; their parent rotates and flattens it into the diamond.
  std::vector<engine::Vec2> GetFloorTiles() const;

  // The order on one square, from the bottom: floor, furniture, shop window, characters.
  int GetDepth(Point square) const;
  int GetFurnitureDepth(Point square) const { return GetDepth(square) - kSquareDepthInterval / 2; }
  int GetShopWindowDepth() const { return GetDepth(ShopWindowPoint()) - 20; }
  int GetCharacterDepth(Point square) const { return GetDepth(square) - 1; }
};

}  // namespace state
