/*
 * Keeps the button moving for as long as it is enabled: after a still start it squashes, springs
 * back and rests, over and over.
 */
#include "game/cafe/button_buff.h"

#include "engine/object/description.h"
#include "game/uikit/motion.h"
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
    co_await Motion(0.5f, ScaleTo(object(), flat, ease::SineInOut));
    co_await Motion(1, ScaleTo(object(), round, ease::ElasticOut));
    // With a fraction of 0.5 the rest is 5 + 5 * 0.5 = 7.5 seconds.
    co_await Seconds(kRest + kMoreAtMost * static_cast<float>(state::Random::Inst().Fraction()));
  }
}

}  // namespace game
