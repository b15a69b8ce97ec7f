#pragma once
// Wallpaper beside the game in windows wider than 9:16.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// At most one. In other windows it lies outside of what one sees.
class UISideBandController : public Component {
 public:
  static UISideBandController& Create();
  static void Dispose();
};

}  // namespace game
