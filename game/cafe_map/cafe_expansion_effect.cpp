#include "game/cafe_map/cafe_expansion_effect.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/sound/cue_sound_manager.h"

namespace game {
namespace {

constexpr float kThickest = 0.85f;  // of its time

}  // namespace

COMPONENT(CafeExpansionEffect)

void CafeExpansionEffect::Describe(Description& d) {
  d.Fields<&CafeExpansionEffect::Particle_>();
}

void CafeExpansionEffect::Play(int width, Object& parent, std::function<void()> did_finish_effect) {
  auto& effect = *InstantiateAs<CafeExpansionEffect>("cafe_map/CafeExpansionEffect", &parent);
  const float scale = std::clamp(1 + 0.2f * static_cast<float>(width - 2), 1.f, 2.f);
  effect.object().SetScale({scale, scale, 1});
  effect.Start(effect.Run(std::move(did_finish_effect)));
}

Routine CafeExpansionEffect::Run(std::function<void()> did_finish_effect) {
  const Particles::Settings& smoke = Particle_->settings();
  const float seconds = smoke.delay + smoke.life;
  co_await Seconds(seconds * kThickest);
  CueSoundManager::Inst().StopSe();
  CueSoundManager::Inst().PlaySe(CueSoundDefine::SeCafe::FxFloorExtensionStep2);
  did_finish_effect();
  co_await Seconds(seconds * (1 - kThickest));
  object().Destroy();
}

}  // namespace game
