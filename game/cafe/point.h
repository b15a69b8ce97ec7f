/*
 * Holds a square or an offset in whole numbers, reckoned axis by axis: (3, 1) - (1, 4) gives (2,
 * -3).
 */
#pragma once
// A square of the café's grid.

#include <string>

namespace game {

struct Point {
  int x = 0, y = 0;

  constexpr bool operator==(const Point&) const = default;
  constexpr Point operator+(Point other) const { return {x + other.x, y + other.y}; }
  constexpr Point operator-(Point other) const { return {x - other.x, y - other.y}; }
  std::string ToString() const { return "(x:" + std::to_string(x) + ", y:" + std::to_string(y); }
};

}  // namespace game
