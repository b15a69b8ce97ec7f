#pragma once
// The screens of the game's start that can be opened from anywhere.

#include <memory>
#include <string>

#include "game/frame/scene_change.h"
#include "game/uikit/windows/window_base.h"

namespace game {

class LoadingProgress;

// The title, where the game starts again, perhaps with another player.
struct ShowTitle {
  static constexpr state::Scene kLayout = state::Scene::Title;
};

// The progress of a download. The window closes when everything is loaded.
struct ShowDownloadProgress {
  static constexpr WindowLayout kLayout{"startup/DownloadProgressWindow"};
  std::shared_ptr<const LoadingProgress> progress;
};

// The terms of service, which a player accepts once. The window stays open until the server knows it.
struct ShowTermsOfService {
  static constexpr WindowLayout kLayout{"startup/TermsOfServiceWindow"};
};

// --- transferring a café to another machine ---

// On the old machine: shows the transfer code, and asks for a password.
struct ShowTransferCode {
  static constexpr WindowLayout kLayout{"startup/TransferCodeWindow"};
  std::string code;
};
// Shows both, to write down.
struct ShowTransferDone {
  static constexpr WindowLayout kLayout{"startup/TransferDoneWindow"};
  std::string code, password;
};
// On the new machine, from the title: takes over the café. True on success.
struct AskForTransfer {
  static constexpr WindowLayout kLayout{"startup/TransferWindow"};
  using Answer = bool;
};

}  // namespace game
