/*
 * Plays the motions of a banner one routine at a time, with the object switched on before it comes
 * in and off after it has gone.
 */
#include "game/puzzle/bonus_banner.h"

#include "engine/object/description.h"

namespace game {
namespace {

Routine Play(Ref<Tween> tween) {
  tween->Play();
  // A tween that is destroyed meanwhile counts as finished.
  co_await Until([tween] { return !tween || !tween->IsPlaying(); });
}

}  // namespace

COMPONENT(BonusBanner)
void BonusBanner::Describe(Description& d) {
  d.Optionals<&BonusBanner::Out_>();
}

Routine BonusBanner::Appear() {
  object().SetActive(true);
  co_await Until([in = In_] { return !in || in->Share() >= 1; });
}

Routine BonusBanner::TurnAway() {
  co_await Play(Turn_);
  object().SetActive(false);
}

Routine BonusBanner::Leave() {
  co_await Play(Out_);
  object().SetActive(false);
}

}  // namespace game
