#pragma once
// How people find their way between the furniture.

#include <vector>

#include "state/cafe/point.h"

namespace state {

class CafeMapInfo;

// Looks for the way from one square to another, a step at a time, so that many can search while the game goes
// on. The goal and the start may lie on a taken chair, on furniture or in the street; people don't stand in
// the way. It goes for the goal like somebody who sees it, and turns back late: often not the shortest way,
// always a natural one.
class CafeCharacterAStar {
 public:
  enum class NodeState { Search, Goal, NotFound };

  // `map` must outlive the search.
  CafeCharacterAStar(const CafeMapInfo& map, Point start, Point goal);

  // One step. Not to be called again after Goal or NotFound.
  NodeState SearchRoute();
  // After Goal: from the start to the goal, both included.
  std::vector<Point> Route() const;

 private:
  struct Node {
    Point square;
    int from;         // place of the one before, -1 for the start
    int cost;         // steps from the start
    bool is_along_y;  // the step that led here
    int level = 0;    // grows as long as the node waits
  };

  void Open(Point square, int from, int cost, bool is_along_y);
  // The best of those that wait, or -1.
  int Choose();

  const CafeMapInfo& map_;
  const Point start_, goal_;
  std::vector<Node> nodes_;
  std::vector<int> open_;  // places in nodes_, in the order in which they came
  int node_ = -1;
};

}  // namespace state
