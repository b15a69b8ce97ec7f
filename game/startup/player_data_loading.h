#pragma once
// Loads the player's state, behind a loading screen.

#include <memory>

#include "game/api/api_base.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game {

class LoadingProgress;

// Both functions reset `progress` and count their requests in it. The requests are sent one after the other,
// in a fixed order.
using ProgressOfLoading = std::shared_ptr<LoadingProgress>;

// Loads everything, after the downloads. In the first tutorial, most of it is created here, and the server is
// asked only for what the player has already chosen. Returns today's login bonuses; null if there are none,
// and in the first tutorial.
api::OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> RequestAllPlayerData(
    ProgressOfLoading progress);

// Loads what may have changed while the player was away from the café.
api::Outcome RequestUpdatePlayerData(ProgressOfLoading progress);

}  // namespace game
