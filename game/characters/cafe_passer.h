#pragma once
// Somebody who only walks past.

#include "engine/object/component.h"
#include "state/cafe/passer_data.h"
#include "state/names.h"

namespace game {

// Beside a CafeCharacterBase. At the end of his way he is gone.
class CafePasser : public Component {
 public:
  void Go(PasserData passer) { Start(Walk(std::move(passer))); }

 private:
  Routine Walk(PasserData passer);
};

}  // namespace game
