/*
 * Shows a number at a place and, after SetLastEffect, fades it out and destroys its object.
 */
#include "game/puzzle/ui_connections_count.h"

#include <fmt/format.h>

#include "engine/object/description.h"

namespace game {

COMPONENT(UIConnectionsCount)
void UIConnectionsCount::Describe(Description& d) {
  d.Fields<&UIConnectionsCount::LblCount_, &UIConnectionsCount::TwnAlpha_>();
}

void UIConnectionsCount::SetCountAndPos(int count, Vec2 place) {
  LblCount_->SetText(fmt::to_string(count));
  object().SetPosition(place);
}

void UIConnectionsCount::SetLastEffect(float seconds) {
  constexpr float kFade = 0.25f;
  LblCount_->SetFont(90);
  LblCount_->SetColour({1, 1, 0});
  TwnAlpha_->SetTime(kFade);
  // The fade ends with the given time: 1 second gives a delay of 0.75. Times under 0.25 start at
  // once and last the full fade.
  TwnAlpha_->SetDelay(std::max(0.f, seconds - kFade));
  TwnAlpha_->end.Set([number = Ref<Object>(object())] {
    if (number) number->Destroy();
  });
  TwnAlpha_->Play();
}

}  // namespace game
