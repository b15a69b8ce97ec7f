#pragma once
// The cloud in which the café's floor grows.

#include <functional>

#include "engine/draw/particles.h"
#include "state/names.h"

namespace game {

class CafeExpansionEffect : public Component {
 public:
  static void Describe(Description& d);

  // Lets it rise over a floor of `width` squares each way, as a part of `parent`. `did_finish_effect` is
  // called once, when it is thickest and the new floor may appear behind it. It goes by itself.
  static void Play(int width, Object& parent, std::function<void()> did_finish_effect);

 private:
  Routine Run(std::function<void()> did_finish_effect);

  Ref<Particles> Particle_;  // lasts as long as the whole
};

}  // namespace game
