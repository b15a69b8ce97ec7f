#pragma once
// A passer.

#include "engine/object/component.h"
#include "game/names.h"
#include "state/cafe/passer_data.h"

namespace game {

// The body is the CafeCharacterBase on the same object. The object is destroyed at the end of the way.
class CafePasser : public Component {
 public:
  // Starts as soon as the passer is visible.
  void Go(state::PasserData passer) { Start(Walk(std::move(passer))); }

 private:
  Routine Walk(state::PasserData passer);
};

}  // namespace game
