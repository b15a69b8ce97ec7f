/*
 * Joins corners square by square; at least one is needed. From 0,0 to 3,1 it passes 1,1 and 2,1.
 */
#include "state/cafe/way.h"

#include <algorithm>

namespace state {

std::vector<Point> WayAlong(std::initializer_list<Point> corners) {
  std::vector<Point> way{*corners.begin()};
  for (const Point corner : corners) {
    while (way.back() != corner) {
      const Point rest = corner - way.back();
      way.push_back(way.back() + Point{std::clamp(rest.x, -1, 1), std::clamp(rest.y, -1, 1)});
    }
  }
  return way;
}

}  // namespace state
