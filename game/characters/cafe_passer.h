#pragma once
// Somebody who only walks past.

#include "engine/object/component.h"
#include "game/names.h"
#include "state/cafe/passer_data.h"

namespace game {

// His body is the CafeCharacterBase on the same object. At the end of his way he is gone.
class CafePasser : public Component {
 public:
  // As soon as he can be seen.
  void Go(state::PasserData passer) { Start(Walk(std::move(passer))); }

 private:
  Routine Walk(state::PasserData passer);
};

}  // namespace game
