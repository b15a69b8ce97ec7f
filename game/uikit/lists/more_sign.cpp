#include "game/uikit/lists/more_sign.h"

#include <algorithm>

#include "engine/object/description.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/motion.h"

namespace game {

constexpr float kBobSeconds = 0.8f, kFadeSeconds = 0.5f;

COMPONENT(MoreSign)

void MoreSign::Describe(Description& d) {
  d.Fields<&MoreSign::Bob_, &MoreSign::Side_>();
  d.Optionals<&MoreSign::Scroll_>();
}

void MoreSign::OnStart() {
  object().SetAlpha(0);
  SetMore(is_more_);
}

void MoreSign::OnEnable() {
  if (Bob_ != Vec2{}) Start(Swing());
}

Routine MoreSign::Swing() {
  if (!home_) home_ = object().position();
  while (true) {
    co_await Motion(kBobSeconds, MoveTo(object(), *home_ + Bob_, ease::SineInOut));
    co_await Motion(kBobSeconds, MoveTo(object(), *home_, ease::SineInOut));
  }
}

void MoreSign::SetMore(bool is_more) {
  is_more_ = is_more;
  if (auto* area = Get<TouchArea>()) area->SetEnabled(is_more);
}

void MoreSign::OnFrame(float delta) {
  if (Scroll_) {
    constexpr float kLeast = 20;  // units
    const bool is_sideways = Scroll_->direction() == Scroll::Direction::Horizontal;
    const Rect window = Scroll_->Window(), content = Scroll_->Content();
    const float hidden = is_sideways ? content.width - window.width : content.height - window.height;
    const float gone = Scroll_->Value();
    SetMore(hidden * (Side_ == Side::End ? 1 - gone : gone) > kLeast);
  }
  const float alpha = object().alpha(), step = delta / kFadeSeconds;
  object().SetAlpha(std::clamp(is_more_ ? alpha + step : alpha - step, 0.f, 1.f));
}

}  // namespace game
