#include "game/uikit/lists/scrollable_sine_view.h"

#include "engine/object/description.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

COMPONENT(ScrollableSineView)

void ScrollableSineView::Describe(Description& d) {
  d.Fields<&ScrollableSineView::IsSelfStart_, &ScrollableSineView::Direction_,
           &ScrollableSineView::RelativePosFrom_, &ScrollableSineView::RelativePosTo_,
           &ScrollableSineView::SecondGo_, &ScrollableSineView::SecondFadeIn_,
           &ScrollableSineView::SecondFadeOut_>();
}

void ScrollableSineView::OnStart() {
  if (IsSelfStart_) Init();
}

void ScrollableSineView::Init() {
  const Vec3 direction = Direction_ == EDirection::Horizontal ? Vec3(1, 0) : Vec3(0, 1);
  if (!home_) home_ = object().position();
  from_ = *home_ + direction * RelativePosFrom_;
  to_ = *home_ + direction * RelativePosTo_;
  object().SetAlpha(0);
  state_ = EStateAlpha::Invisible;
  if (!IsSelfStart_) return;
  ActionPingpong();
  ActionFadeIn();
}

void ScrollableSineView::ActionPingpong() {
  const auto way = CAction::MoveLocal::Create(&object(), SecondGo_, from_, to_, Easing::SineInOut);
  move_ = std::make_shared<CAction::PingPong>(way);
}

void ScrollableSineView::Fade(bool in) {
  state_ = in ? EStateAlpha::FadingIn : EStateAlpha::FadingOut;
  if (auto* area = Get<TouchArea>()) area->SetEnabled(in);
  const float start = object().alpha(), end = in ? 1 : 0;
  fade_ = CAction::CustomInterpolate::Create(
      in ? SecondFadeIn_ : SecondFadeOut_,
      [this, start, end](float share) { object().SetAlpha(start + (end - start) * share); });
}

void ScrollableSineView::EnableTouch(std::function<void()> didClick) {
  auto& area = GetOrAdd<TouchArea>();
  area.SetSize({50, 100});
  area.SetEnabled(state_ == EStateAlpha::Visible || state_ == EStateAlpha::FadingIn);
  GetOrAdd<UIButtonEx>().click.Set(std::move(didClick));
}

void ScrollableSineView::OnFrame(float delta) {
  if (move_) move_->Apply(delta);
  if (!fade_ || fade_->Apply(delta) < 0) return;
  fade_ = nullptr;
  state_ = state_ == EStateAlpha::FadingIn ? EStateAlpha::Visible : EStateAlpha::Invisible;
}

}  // namespace game
