#pragma once
// The cloud in which the café's floor grows.

#include "engine/draw/particles.h"
#include "game/names.h"

namespace game {

class CafeExpansionEffect : public Component {
 public:
  // Lets it rise over a floor of `width` squares each way, as a part of `parent`. Who awaits it goes on when
  // it is thickest and the new floor may appear behind it. It goes by itself.
  static WaitFor Play(int width, Object& parent);

 private:
  Routine Run();

  FIELDS(Ref<Particles>, Particle_);  // lasts as long as the whole
  bool is_thickest_ = false;
};

}  // namespace game
