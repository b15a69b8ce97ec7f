#pragma once
// Changes a player on the server, for tests and measurements.

#include <functional>
#include <utility>

#include "server/api.h"
#include "wire/api/puzzle.h"

namespace server {

// `change` happens at each RequestPuzzleRetire, which the game itself never sends. The reply has the player's
// new level, coins and gems; the game doesn't know of other changes.
inline void ChangeOnRequest(Requests& requests, std::function<void(Player&)> change) {
  requests.Add([change = std::move(change)](Player& player, const wire::RequestPuzzleRetire&) {
    change(player);
    return wire::ResponsePuzzleRetire{player.user.Share()};
  });
}

}  // namespace server
