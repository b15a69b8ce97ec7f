/*
 * Searches a way over the floor step by step: the constructor opens the start, each SearchRoute
 * call opens the neighbours of the current node and lets Choose pick the next. Once it reports
 * Goal, Route follows the `from` links back.
 */
#include "state/cafe/way_search.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "state/cafe/floor_plan.h"

namespace state {
namespace {

constexpr int kWorst = 9999;

}  // namespace

WaySearch::WaySearch(const FloorPlan& map, Point start, Point goal) : map_(map), start_(start), goal_(goal) {
  Open(start, -1, 0, false);
  if (nodes_.empty()) return;
  node_ = 0;
  open_.push_back(0);  // twice, so that the search can return to it
}

void WaySearch::Open(Point square, int from, int cost, bool is_along_y) {
  const bool is_end = square == start_ || square == goal_;
  // Start and goal have a test of their own. A square already known is never opened again, so its
  // first `from` and cost stay.
  if (!(is_end ? map_.IsEndOfWay(square) : map_.IsPassable(square)) ||
      std::ranges::find(nodes_, square, &Node::square) != nodes_.end())
    return;
  open_.push_back(static_cast<int>(nodes_.size()));
  nodes_.push_back({square, from, cost, is_along_y});
}

WaySearch::NodeState WaySearch::SearchRoute() {
  if (node_ < 0) return NodeState::NotFound;
  // Removes one entry only, so the start, listed twice, stays open after the first step.
  if (const auto first = std::ranges::find(open_, node_); first != open_.end()) open_.erase(first);
  // Copied, because Open may move nodes_ in memory.
  const auto [square, cost] = std::pair(nodes_[node_].square, nodes_[node_].cost + 1);
  Open(square + Point{-1, 0}, node_, cost, false);
  Open(square + Point{0, -1}, node_, cost, true);
  Open(square + Point{1, 0}, node_, cost, false);
  Open(square + Point{0, 1}, node_, cost, true);
  node_ = Choose();
  if (node_ < 0) return NodeState::NotFound;
  return nodes_[node_].square == goal_ ? NodeState::Goal : NodeState::Search;
}

int WaySearch::Choose() {
  int chosen = -1;
  std::pair best(kWorst, kWorst);
  for (const int place : open_) {
    Node& node = nodes_[place];
    // Added anew in every round, so a node gets worse the longer it waits.
    node.level += node.is_along_y ? 10 : 14;
    const Point way = goal_ - node.square;
    const int far = static_cast<int>(std::sqrt(static_cast<float>(way.x * way.x + way.y * way.y)));
    const std::pair rank(node.level + 10 * far, node.cost + std::abs(way.x) + std::abs(way.y));
    // A rank above the initial kWorst is never chosen, which can end the search with nodes still
    // open.
    if (rank > best) continue;  // the newest of equal ones wins
    best = rank;
    chosen = place;
  }
  return chosen;
}

std::vector<Point> WaySearch::Route() const {
  std::vector<Point> way;
  // The start has `from` -1, which ends the walk.
  for (int place = node_; place >= 0; place = nodes_[place].from) way.push_back(nodes_[place].square);
  std::ranges::reverse(way);
  return way;
}

}  // namespace state
