/*
 * Plays a cloud of smoke over the floor: Play creates it and returns a wait that Run ends by
 * setting is_thickest_, after which Run lets the rest of the smoke pass and destroys the object.
 */
#include "game/cafe_map/cafe_expansion_effect.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/sound/cue_sounds.h"

namespace game {
namespace {

constexpr float kThickest = 0.85f;  // share of its time

}  // namespace

COMPONENT(CafeExpansionEffect)

WaitFor CafeExpansionEffect::Play(int width, Object& parent) {
  auto& effect = *InstantiateAs<CafeExpansionEffect>("cafe_map/CafeExpansionEffect", &parent);
  // A width of 2 or less keeps the scale at 1; a width of 5 gives 1.6, and from 7 on it stays at
  // 2.
  const float scale = std::clamp(1 + 0.2f * static_cast<float>(width - 2), 1.f, 2.f);
  effect.object().SetScale({scale, scale, 1});
  effect.Start(effect.Run());
  // The wait also ends when the cloud is gone early, so that whoever awaits it doesn't hang.
  return Until([cloud = Ref(effect)] { return !cloud || cloud->is_thickest_; });
}

Routine CafeExpansionEffect::Run() {
  const Particles::Settings& smoke = Particle_->settings();
  const float seconds = smoke.delay + smoke.life;
  co_await Seconds(seconds * kThickest);
  TheCueSounds().StopSe();
  TheCueSounds().PlaySe(SoundNames::SeCafe::FxFloorExtensionStep2);
  is_thickest_ = true;
  co_await Seconds(seconds * (1 - kThickest));
  object().Destroy();
}

}  // namespace game
