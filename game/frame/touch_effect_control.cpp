/*
 * Emits particles at each new touch of the first finger, as long as the camera object is active
 * and no curtain covers the screen. A single instance does this and can be reached through Inst.
 */
#include "game/frame/touch_effect_control.h"

#include "engine/app/input.h"
#include "engine/draw/camera.h"
#include "engine/object/description.h"
#include "game/frame/scene_fade_manager.h"

namespace game {
namespace {

constexpr int kSparks = 50;
Ref<TouchEffectControl> instance;

}  // namespace

COMPONENT(TouchEffectControl)

void TouchEffectControl::Describe(Description& d) {
  d.Fields<&TouchEffectControl::Effects_, &TouchEffectControl::Camera_>();
}

TouchEffectControl* TouchEffectControl::Inst() {
  return instance.get();
}

void TouchEffectControl::OnStart() {
  if (instance && instance != this) return object().Destroy();
  instance = this;
}

void TouchEffectControl::OnFrame(float) {
  // Switching the camera object off is thus enough to stop the effect.
  if (!Camera_->IsActive()) return;
  for (const engine::Touch& touch : engine::TheInput().touches()) {
    if (touch.finger != 0 || touch.phase != engine::Touch::Phase::Began) continue;
    if (SceneFadeManager::IsCovering()) return;
    // The first effect's camera converts the position for all effects, so the list must not be
    // empty.
    const Vec2 place = Camera::ViewOf(Effects_.front()->object()).ToWorld(touch.position);
    for (const Ref<Particles>& effect : Effects_) {
      effect->object().SetWorldPosition(place);
      // With three effects, a tap gives 1 + 50 + 50 = 101 particles.
      effect->Emit(effect == Effects_.front() ? 1 : kSparks);
    }
  }
}

}  // namespace game
