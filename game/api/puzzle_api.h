#pragma once
// Playing the puzzle.

#include <string>

#include "game/api/api_base.h"
#include "wire/api/puzzle.h"

namespace game::PuzzleApi {

using namespace api;

// Pays the hearts and the items of a game: "[7,8]", or an empty text.
Outcome Start(wire::Id<wire::Stage> stage_id, std::string item_list, DidSucceed did_end = {});
// A game is over. Null if the server refuses its result.
Outcome Result(wire::RequestPuzzleResult result,
               std::function<void(const std::shared_ptr<wire::ResponsePuzzleResult>& reply)> did_end = {});
// Buys more time for the game that runs.
Outcome Continue(DidSucceed did_end = {});

// Chooses the card that plays, by the player's card id.
Outcome SetPuzzleCard(wire::Id<wire::UserCard> user_card_id, Done did_end = {});
// The player's scores; null if the server says none.
Outcome GetPuzzle(bool is_show_connecting,
                  std::function<void(const std::shared_ptr<wire::ResponsePuzzleGet>& reply)> did_end = {});
// Buys all hearts back.
Outcome RecoverPuzzleStamina(DidSucceed did_end = {});

}  // namespace game::PuzzleApi
