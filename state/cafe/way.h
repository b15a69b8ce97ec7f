#pragma once
// Ways through the street, where nothing stands in the way.

#include <initializer_list>
#include <vector>

#include "state/cafe/point.h"

namespace state {

// All squares from the first corner to the last, both included. Between two corners that don't lie in a line
// it goes diagonally first.
std::vector<Point> WayAlong(std::initializer_list<Point> corners);

}  // namespace state
