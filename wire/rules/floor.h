#pragma once
// Where furniture may stand in a café.

#include <cstdint>

#include "wire/symbols.h"

namespace wire::rules {

// A square of the café's grid.
struct Point {
  int32_t x = 0, y = 0;

  constexpr auto operator<=>(const Point&) const = default;
  constexpr Point operator+(Point other) const { return {x + other.x, y + other.y}; }
  constexpr Point operator-(Point other) const { return {x - other.x, y - other.y}; }
};

// The squares that a piece covers, from the smallest to the largest.
struct Footprint {
  Point first, last;

  // Of a piece at `first`; the width and the depth are its kind's, and change places when it looks sideways.
  Footprint(Point first, SymbolDefine::Direction direction, int32_t width, int32_t depth);
  bool Covers(Point square) const;
};

// The square at which a chair looks: the table there is its own.
Point InFrontOf(Point chair, SymbolDefine::Direction direction);

// The room. Its back walls are one more column and row of squares, where things hang.
struct Floor {
  int32_t size = 0;  // squares each way

  Point Entrance() const { return {0, size - 3}; }
  // It covers the two squares behind the entrance.
  Point ShopWindow() const { return {0, size - 2}; }
  bool IsShopWindow(Point square) const { return square.x == 0 && square.y >= size - 2 && square.y < size; }
  bool Holds(Point square) const;
  // The same with the squares of the back walls.
  bool HoldsWithWalls(Point square) const { return Floor{size + 1}.Holds(square); }

  // Whether a piece has its place there, in an empty room: on a wall or on the floor, and not in the guests'
  // way.
  bool Fits(SymbolDefine::FurnitureCategory category, const Footprint& piece) const;
};

}  // namespace wire::rules
