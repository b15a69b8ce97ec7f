#pragma once
// Brings the player's state up to date, behind a loading screen.

#include <memory>

#include "game/api/api_base.h"

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game {

class DownloadingProgressData;

// Begins `progress` anew and counts the requests in it; they go out one after the other, in a fixed order.
using ProgressOfLoading = std::shared_ptr<DownloadingProgressData>;

// All of it, after the downloads. In the first tutorial most of it is made up here, and the server is asked
// only for what the player has chosen already. Gives what he has for coming today: null on days without it,
// and in the first tutorial.
api::OutcomeOf<std::shared_ptr<wire::ResponseLoginBonusGetList>> RequestAllPlayerData(
    ProgressOfLoading progress);

// What may have changed while the player was away from the café.
api::Outcome RequestUpdatePlayerData(ProgressOfLoading progress);

}  // namespace game
