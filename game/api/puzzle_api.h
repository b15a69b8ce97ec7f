#pragma once
// Playing the puzzle.

#include <string>

#include "game/api/api_base.h"
#include "wire/api/puzzle.h"

namespace game::PuzzleApi {

using namespace api;

// Pays the hearts and the items of a game: "[7,8]", or an empty text.
Outcome Start(wire::Id<wire::Stage> stageId, std::string itemList, DidSucceed didEnd = {});
// A game is over. Null if the server refuses its result.
Outcome Result(wire::RequestPuzzleResult result,
               std::function<void(const std::shared_ptr<wire::ResponsePuzzleResult>& reply)> didEnd = {});
// Buys more time for the game that runs.
Outcome Continue(DidSucceed didEnd = {});

// Chooses the card that plays, by the player's card id.
Outcome SetPuzzleCard(wire::Id<wire::UserCard> userCardId, Done didEnd = {});
// The player's scores; null if the server says none.
Outcome GetPuzzle(bool isShowConnecting,
                  std::function<void(const std::shared_ptr<wire::ResponsePuzzleGet>& reply)> didEnd = {});
// Buys all hearts back.
Outcome RecoverPuzzleStamina(DidSucceed didEnd = {});

}  // namespace game::PuzzleApi
