#pragma once
// The report of a game to the server.

#include "state/puzzle/puzzle.h"
#include "wire/api/puzzle.h"

namespace state {

// Call it after all bonuses. `user_card_id` is the partner's card.
wire::RequestPuzzleResult ReportOf(const Puzzle& game, wire::Id<wire::UserCard> user_card_id);

}  // namespace state
