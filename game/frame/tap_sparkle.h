#pragma once
// The sparkle at each tap.

#include <vector>

#include "engine/draw/particles.h"
#include "game/names.h"

namespace game {

// There is only one, which outlives all scenes; a second one destroys itself.
class TapSparkle : public Component {
 public:
  static void Describe(Description& d);
  // Off while the puzzle runs and while a picture is taken.
  void SwitchOn() { Camera_->SetActive(true); }
  void SwitchOff() { Camera_->SetActive(false); }

  void OnStart() override;
  void OnFrame(float delta) override;

 private:
  std::vector<Ref<Particles>> Effects_;
  Ref<Object> Camera_;
};

// Null before the first scene.
TapSparkle* TheTapSparkle();

}  // namespace game
