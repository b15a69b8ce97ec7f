#pragma once
// What of presents can be opened, from anywhere:  Open(ShowPresents{});

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/missions/received_presents.h"

namespace game {

// All that wait for the player. Whoever opens it has just fetched them.
struct ShowPresents {
  static constexpr WindowLayout kLayout{"presents/PresentBox"};
};

// What has become of some that the player wanted.
struct ShowTakenPresents {
  static constexpr WindowLayout kLayout{"presents/PresentReceive"};
  enum class Mode { Received, CantReceive, Converted, Deleted } mode = Mode::Received;
  state::Presents presents;
  bool is_single = false;  // it is shown large, with the reason for it
};

}  // namespace game
