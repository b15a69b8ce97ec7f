#pragma once
// What the server is told of a game.

#include "state/puzzle/puzzle_model.h"
#include "wire/api/puzzle.h"

namespace game {

// After all bonuses. `userCardId`: the player's card that played.
wire::RequestPuzzleResult ReportOf(const PuzzleModel& game, uint64_t userCardId);

}  // namespace game
