#pragma once
// The sparkle at each tap.

#include <vector>

#include "engine/draw/particles.h"
#include "game/uikit/counting_lock.h"

namespace game {

// There is only one, which outlives all scenes; a second one destroys itself.
class TapSparkle : public Component {
 public:
  void OnStart() override;
  void OnFrame(float delta) override;

 private:
  FIELDS(std::vector<Ref<Particles>>, Effects_);
  FIELDS(Ref<Object>, Camera_);
};

// Taps don't sparkle while one exists.
struct NoSparkle : Holder<NoSparkle> {};

}  // namespace game
