/*
 * Checks the touches of each frame and emits particles where the first finger has just come down.
 * A NoSparkle or a covering curtain suppresses that.
 */
#include "game/frame/tap_sparkle.h"

#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/frame/scene_change.h"

namespace game {
namespace {

constexpr int kSparks = 50;
Ref<TapSparkle> instance;

}  // namespace

COMPONENT(TapSparkle)

void TapSparkle::OnStart() {
  if (instance && instance != this) return object().Destroy();
  instance = this;
}

void TapSparkle::OnFrame(float) {
  // Set anew in each frame, so the camera comes back by itself once no NoSparkle is left.
  Camera_->SetActive(!NoSparkle::Exists());
  if (NoSparkle::Exists()) return;
  for (const engine::Touch& touch : engine::TheInput().touches()) {
    if (touch.finger != 0 || touch.phase != engine::Touch::Phase::Began) continue;
    if (Curtain::IsCovering()) return;
    const Vec2 place = Camera::ViewOf(Effects_.front()->object()).ToWorld(touch.position);
    for (const Ref<Particles>& effect : Effects_) {
      effect->object().SetWorldPosition(place);
      // The first effect emits a single particle, the others kSparks each.
      effect->Emit(effect == Effects_.front() ? 1 : kSparks);
    }
  }
}

}  // namespace game
