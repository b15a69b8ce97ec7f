/*
 * Shows the length of a chain at a place and can let the number fade and destroy itself.
 */
#include "game/puzzle/chain_count.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/description.h"

namespace game {

COMPONENT(ChainCount)

void ChainCount::SetCountAndPos(int count, Vec2 place) {
  LabelCount_->SetText(fmt::to_string(count));
  object().SetPosition(place);
}

void ChainCount::SetLastEffect(float seconds) {
  constexpr float kFade = 0.25f;
  LabelCount_->SetFont(90);
  LabelCount_->SetColour({1, 1, 0});
  TweenAlpha_->SetTime(kFade);
  // For 1 second it waits 0.75 and fades for 0.25; below 0.25 it fades at once.
  TweenAlpha_->SetDelay(std::max(0.f, seconds - kFade));
  TweenAlpha_->end.Set([number = Ref<Object>(object())] {
    if (number) number->Destroy();
  });
  TweenAlpha_->Play();
}

}  // namespace game
