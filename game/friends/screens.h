#pragma once
// What of friends can be opened, from anywhere:  Open(ShowFootprints{});

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Who has helped in the player's café. None of it is news afterwards.
struct ShowFootprints {
  static constexpr WindowLayout kLayout{"friends/DialogFootprint"};
};

}  // namespace game
