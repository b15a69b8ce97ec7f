#pragma once
// Somebody who only walks past.

#include "engine/object/component.h"
#include "game/names.h"
#include "state/cafe/passer_data.h"

namespace game {

// Beside a CafeCharacterBase. At the end of his way he is gone.
class CafePasser : public Component {
 public:
  void Go(state::PasserData passer) { Start(Walk(std::move(passer))); }

 private:
  Routine Walk(state::PasserData passer);
};

}  // namespace game
