#pragma once
// Playing the puzzle.

#include <string>

#include "game/api/api_base.h"
#include "wire/api/puzzle.h"

namespace game::PuzzleApi {

using namespace api;

// Pays the hearts and the items of a game: "[7,8]", or an empty text.
Outcome Start(wire::Id<wire::Stage> stage, std::string items);
// A game is over. Null if the server refuses its result.
OutcomeOf<std::shared_ptr<wire::ResponsePuzzleResult>> Result(wire::RequestPuzzleResult result);
// Buys more time for the game that runs.
Outcome Continue();

// Chooses the card that plays.
Outcome SetPuzzleCard(wire::Id<wire::UserCard> card);
// The player's best scores.
Outcome GetPuzzle(Cup cup);
// Buys all hearts back.
Outcome RecoverPuzzleStamina();

}  // namespace game::PuzzleApi
