#pragma once
// Wallpaper beside the game in windows wider than 9:16.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// At most one lives, for scenes without the menu and its bands. Nobody sees it in other windows.
class UISideBandController : public Component {
 public:
  // Gives the one that lives, or else a new one. It ends with the scene.
  static UISideBandController& Create();
  // Ends it before that.
  static void Dispose();
};

}  // namespace game
