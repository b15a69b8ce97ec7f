#pragma once
// A passer.

#include <utility>

#include "engine/object/component.h"
#include "game/names.h"
#include "state/cafe/passer.h"

namespace game {

// The body is the CafeCharacter on the same object. The object is destroyed at the end of the way.
class CafePasser : public Component {
 public:
  // Starts as soon as the passer is visible.
  void Go(state::Passer passer) { Start(Walk(std::move(passer))); }

 private:
  Routine Walk(state::Passer passer);
};

}  // namespace game
