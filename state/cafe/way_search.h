#pragma once
// Path finding between the furniture.

#include <vector>

#include "state/cafe/point.h"

namespace state {

class FloorPlan;

// Searches a path from one square to another, one step per call, so that many searches can run side by side.
// Start and goal may be on a taken chair, on furniture or in the street. Characters don't block squares.
// Squares near the goal are preferred: the path looks natural, but often isn't the shortest.
class WaySearch {
 public:
  enum class NodeState { Search, Goal, NotFound };

  // `map` must outlive the search.
  WaySearch(const FloorPlan& map, Point start, Point goal);

  // Does one step. Must not be called again after Goal or NotFound.
  NodeState SearchRoute();
  // After Goal: the squares from start to goal, both included.
  std::vector<Point> Route() const;

 private:
  struct Node {
    Point square;
    int from;         // index of the previous node, -1 for the start
    int cost;         // steps from the start
    bool is_along_y;  // direction of the step that led here
    int level = 0;    // grows while the node is open
  };

  void Open(Point square, int from, int cost, bool is_along_y);
  // The index of the best open node, or -1.
  int Choose();

  const FloorPlan& map_;
  const Point start_, goal_;
  std::vector<Node> nodes_;
  std::vector<int> open_;  // indices into nodes_, oldest first
  int node_ = -1;
};

}  // namespace state
