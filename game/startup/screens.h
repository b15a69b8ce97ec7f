#pragma once
// The screens of the game's start that can be opened from anywhere.

#include <memory>
#include <string>

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class DownloadingProgressData;

// The title, where the game starts again, perhaps with another player.
struct ShowTitle {
  static constexpr state::Scene kLayout = state::Scene::Title;
};

// The progress of a download. The window closes when everything is loaded.
struct ShowDownloadProgress {
  static constexpr WindowLayout kLayout{"startup/DialogProgress"};
  std::shared_ptr<const DownloadingProgressData> progress;
};

// The terms of service, which a player accepts once. The window stays open until the server knows it.
struct ShowTermsOfService {
  static constexpr WindowLayout kLayout{"startup/TermOfService"};
};

// --- transferring a café to another machine ---

// On the old machine: shows the transfer code, and asks for a password.
struct ShowTransferCode {
  static constexpr WindowLayout kLayout{"startup/TransferSetting"};
  std::string code;
};
// Shows both, to write down.
struct ShowTransferDone {
  static constexpr WindowLayout kLayout{"startup/TransferSetDone"};
  std::string code, password;
};
// On the new machine, from the title: takes over the café. True on success.
struct AskForTransfer {
  static constexpr WindowLayout kLayout{"startup/MainTransfer"};
  using Answer = bool;
};

}  // namespace game
