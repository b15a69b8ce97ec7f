#pragma once
// The button that tells of running bonuses.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// Flashes when it appears, and bounces now and then, so that the player notices it.
class ButtonBuff : public Component {
 public:
  void OnEnable() override { Start(Bounce()); }

 private:
  Routine Bounce();
};

}  // namespace game
