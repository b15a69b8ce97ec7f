#pragma once
// Paths in the street, which has no obstacles.

#include <initializer_list>
#include <vector>

#include "state/cafe/point.h"

namespace state {

// All squares from the first corner to the last, both included. If two corners aren't in a line, the path
// goes diagonally first.
std::vector<Point> WayAlong(std::initializer_list<Point> corners);

}  // namespace state
