#pragma once
// Wallpaper beside the game in windows wider than 9:16.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// For scenes without the menu, which has bands of its own. There is at most one. Only wide windows show it.
class SideBands : public Component {
 public:
  // Returns the existing one, or creates it. It is destroyed with the scene.
  static SideBands& Create();
  // Destroys it earlier.
  static void Dispose();
};

}  // namespace game
