#include "game/cafe/button_buff.h"

#include "engine/object/description.h"
#include "game/uikit/motions/caction.h"
#include "state/common/random.h"

namespace game {
namespace {

constexpr float kStillAfterFlash = 20;       // seconds
constexpr float kRest = 5, kMoreAtMost = 5;  // between two bounces

}  // namespace

COMPONENT(ButtonBuff)

Routine ButtonBuff::Bounce() {
  const Vec3 round{1, 1, 1}, flat{1.05f, 0.8f, 1};
  object().SetScale(round);
  co_await Seconds(kStillAfterFlash);
  while (true) {
    Actions::Util::RunAsCoroutine(
        this,
        Actions::Sequence::Create({Actions::Scale::Create(&object(), 0.5f, round, flat, Easing::SineInOut),
                                   Actions::Scale::Create(&object(), 1, flat, round, Easing::ElasticOut)}));
    co_await Seconds(1.5f + kRest + kMoreAtMost * static_cast<float>(Random::Inst().Fraction()));
  }
}

}  // namespace game
