/*
 * Turns the banner's tweens into routines to be awaited; the object goes inactive only after its
 * closing tween has ended.
 */
#include "game/puzzle/ui_bonus_banner.h"

#include "engine/object/description.h"

namespace game {
namespace {

Routine Play(Ref<Tween> tween) {
  tween->Play();
  // Checks the reference too, so the wait also ends if the tween is destroyed meanwhile.
  co_await Until([tween] { return !tween || !tween->IsPlaying(); });
}

}  // namespace

COMPONENT(UIBonusBanner)
void UIBonusBanner::Describe(Description& d) {
  d.Optionals<&UIBonusBanner::Out_>();
}

Routine UIBonusBanner::Appear() {
  object().SetActive(true);
  co_await Until([in = In_] { return !in || in->Share() >= 1; });
}

Routine UIBonusBanner::TurnAway() {
  co_await Play(Turn_);
  object().SetActive(false);
}

Routine UIBonusBanner::Leave() {
  co_await Play(Out_);
  object().SetActive(false);
}

}  // namespace game
