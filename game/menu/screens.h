#pragma once
// What of the frame around the main scenes can be opened, from anywhere.

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// The café has reached a new level: a fanfare, then what is possible from now on, then the new dishes, the
// level's story, and who comes more often.
struct ShowNewLevel {
  static constexpr WindowLayout kLayout{"menu/LevelUp"};
  int level = 0;
};

}  // namespace game
