#pragma once
// What the server is told of a game.

#include "state/puzzle/puzzle_model.h"
#include "wire/api/puzzle.h"

namespace state {

// After all bonuses. `user_card_id`: the player's card that played.
wire::RequestPuzzleResult ReportOf(const PuzzleModel& game, wire::Id<wire::UserCard> user_card_id);

}  // namespace state
