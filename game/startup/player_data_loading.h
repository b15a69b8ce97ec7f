#pragma once
// Brings the player's state up to date, behind a loading screen.

#include <functional>
#include <memory>

namespace wire {
struct ResponseLoginBonusGetList;
}

namespace game {

class DownloadingProgressData;

// Begins `progress` anew and counts the requests in it; they go out one after the other, in a fixed order.
using ProgressOfLoading = std::shared_ptr<DownloadingProgressData>;

// All of it, after the downloads. In the first tutorial most of it is made up here, and the server is asked
// only for what the player has chosen already. `bonuses` is null on days without any, and in the first
// tutorial.
void RequestAllPlayerData(
    ProgressOfLoading progress,
    std::function<void(const std::shared_ptr<wire::ResponseLoginBonusGetList>& bonuses)> did_end);

// What may have changed while the player was away from the café.
void RequestUpdatePlayerData(ProgressOfLoading progress, std::function<void()> did_end);

}  // namespace game
