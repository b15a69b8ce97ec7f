#pragma once
// The cloud that hides the café's floor while it grows.

#include "engine/draw/particles.h"
#include "game/names.h"

namespace game {

class CafeExpansionEffect : public Component {
 public:
  // Plays it over a floor of `width` squares each way, as a child of `parent`. Can be awaited until the cloud
  // is thickest, when the new floor can appear behind it. It removes itself.
  static WaitFor Play(int width, Object& parent);

 private:
  Routine Run();

  FIELDS(Ref<Particles>, Particle_);  // lasts as long as the whole effect
  bool is_thickest_ = false;
};

}  // namespace game
