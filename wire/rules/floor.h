#pragma once
// Where furniture may be placed in a café.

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

// The squares covered by a piece of furniture, from the smallest to the largest coordinates.
struct Footprint {
  Point first, last;

  // Of a piece at `first`. Width and depth are those of its kind; they are swapped if it faces sideways.
  Footprint(Point first, Direction direction, int32_t width, int32_t depth);
  bool Covers(Point square) const;
};

// The square in front of a chair. A table there belongs to it.
Point InFrontOf(Point chair, Direction direction);

// The café's room. Its back walls are one more column and row of squares, for things on the wall.
struct Floor {
  int32_t size = 0;  // squares in each direction

  Point Entrance() const { return {0, size - 3}; }
  // It covers the two squares behind the entrance.
  Point ShopWindow() const { return {0, size - 2}; }
  bool IsShopWindow(Point square) const { return square.x == 0 && square.y >= size - 2 && square.y < size; }
  bool Holds(Point square) const;
  // The same, including the squares of the back walls.
  bool HoldsWithWalls(Point square) const { return Floor{size + 1}.Holds(square); }

  // True if a piece could be placed there in an empty room: on a wall or on the floor, and not blocking the
  // customers' way.
  bool Fits(FurnitureCategory category, const Footprint& piece) const;
};

}  // namespace wire::rules
