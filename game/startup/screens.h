#pragma once
// What of the game's start can be opened, from anywhere.

#include <memory>
#include <string>

#include "game/frame/scene_fade_manager.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class DownloadingProgressData;

// The title, where the game starts over, maybe for somebody else.
struct ShowTitle {
  static constexpr state::Scene kLayout = state::Scene::Title;
};

// How far a download is. The window goes when all is there.
struct ShowDownloadProgress {
  static constexpr WindowLayout kLayout{"startup/DialogProgress"};
  std::shared_ptr<const DownloadingProgressData> progress;
};

// The terms of service, which a player accepts once. The window stays until the server knows that he does.
struct ShowTermsOfService {
  static constexpr WindowLayout kLayout{"startup/TermOfService"};
};

// --- a café on its way from one machine to another ---

// In the game there: its transfer code, and a password to choose for it.
struct ShowTransferCode {
  static constexpr WindowLayout kLayout{"startup/TransferSetting"};
  std::string code;
};
// Both, to write down.
struct ShowTransferDone {
  static constexpr WindowLayout kLayout{"startup/TransferSetDone"};
  std::string code, password;
};
// On the title here: takes the café over. True if this machine's account has it now.
struct AskForTransfer {
  static constexpr WindowLayout kLayout{"startup/MainTransfer"};
  using Answer = bool;
};

}  // namespace game
