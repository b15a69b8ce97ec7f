#pragma once
// Playing the puzzle.

#include <memory>
#include <string>

#include "game/api/api_base.h"
#include "wire/api/puzzle.h"

namespace game::PuzzleApi {

using namespace api;

// Pays the hearts and the items for a game. `items`: "[7,8]", or empty.
Outcome Start(wire::Id<wire::Stage> stage, std::string items);
// Reports a finished game. Null if the server refused the result.
OutcomeOf<std::shared_ptr<wire::ResponsePuzzleResult>> Result(wire::RequestPuzzleResult result);
// Buys more time for the running game.
Outcome Continue();

// Selects the partner's card.
Outcome SetPuzzleCard(wire::Id<wire::UserCard> card);
// The player's best scores.
Outcome GetPuzzle(Cup cup);
// Buys back all hearts.
Outcome RecoverPuzzleStamina();

}  // namespace game::PuzzleApi
