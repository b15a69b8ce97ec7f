#pragma once
// The presents' windows that can be opened from anywhere:  Open(ShowPresents{});

#include "game/uikit/windows/window_base.h"
#include "state/missions/received_presents.h"

namespace game {

// All presents in the box. Load them from the server before.
struct ShowPresents {
  static constexpr WindowLayout kLayout{"presents/PresentsWindow"};
};

// The outcome for some presents that the player wanted to receive.
struct ShowTakenPresents {
  static constexpr WindowLayout kLayout{"presents/TakenPresentsWindow"};
  enum class Mode { Received, CantReceive, Converted, Deleted } mode = Mode::Received;
  state::Presents presents;
  bool is_single = false;  // a single one is shown large, with its reason
};

}  // namespace game
