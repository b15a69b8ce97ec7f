#pragma once
// Finds the path of a finger through the puzzle's board.

#include <algorithm>

#include "game/names.h"
#include "state/puzzle/puzzle_chain.h"

namespace game {

// Starts at a piece and always continues with the nearest neighbour that isn't on the path yet.
inline state::Pieces WayFrom(const state::Puzzle& puzzle, state::Piece food) {
  state::Pieces way;
  while (food) {
    way.push_back(food);
    state::Piece next;
    const auto distance = [&](const state::Piece& to) { return (to->place - food->place).Length(); };
    for (const state::Piece& near : puzzle.pieces) {
      if (near->kind != food->kind || near->IsBomb() || !state::AreNeighbours(*food, *near) ||
          std::ranges::count(way, near) > 0)
        continue;
      if (!next || distance(near) < distance(next)) next = near;
    }
    food = next;
  }
  return way;
}

}  // namespace game
