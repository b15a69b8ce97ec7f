#include "game/uikit/lists/scrollable_sign_view.h"

#include "engine/object/description.h"
#include "game/uikit/ui_button_ex.h"

namespace game {

COMPONENT(ScrollableSignView)

void ScrollableSignView::Describe(Description& d) {
  d.Fields<&ScrollableSignView::IsSelfStart_, &ScrollableSignView::Direction_,
           &ScrollableSignView::RelativePosFrom_, &ScrollableSignView::RelativePosTo_,
           &ScrollableSignView::SecondGo_, &ScrollableSignView::SecondFadeIn_,
           &ScrollableSignView::SecondFadeOut_>();
}

void ScrollableSignView::OnStart() {
  if (IsSelfStart_) Init();
}

void ScrollableSignView::Init() {
  const Vec3 direction = Direction_ == Direction::Horizontal ? Vec3(1, 0) : Vec3(0, 1);
  if (!home_) home_ = object().position();
  from_ = *home_ + direction * RelativePosFrom_;
  to_ = *home_ + direction * RelativePosTo_;
  object().SetAlpha(0);
  state_ = Visibility::Invisible;
  if (!IsSelfStart_) return;
  ActionPingpong();
  ActionFadeIn();
}

void ScrollableSignView::ActionPingpong() {
  const auto way = Actions::MoveLocal::Create(&object(), SecondGo_, from_, to_, Easing::SineInOut);
  move_ = std::make_shared<Actions::PingPong>(way);
}

void ScrollableSignView::Fade(bool in) {
  state_ = in ? Visibility::FadingIn : Visibility::FadingOut;
  if (auto* area = Get<TouchArea>()) area->SetEnabled(in);
  const float start = object().alpha(), end = in ? 1 : 0;
  fade_ = Actions::CustomInterpolate::Create(
      in ? SecondFadeIn_ : SecondFadeOut_,
      [this, start, end](float share) { object().SetAlpha(start + (end - start) * share); });
}

void ScrollableSignView::EnableTouch(std::function<void()> did_click) {
  auto& area = GetOrAdd<TouchArea>();
  area.SetSize({50, 100});
  area.SetEnabled(state_ == Visibility::Visible || state_ == Visibility::FadingIn);
  GetOrAdd<UIButtonEx>().click.Set(std::move(did_click));
}

void ScrollableSignView::OnFrame(float delta) {
  if (move_) move_->Apply(delta);
  if (!fade_ || fade_->Apply(delta) < 0) return;
  fade_ = nullptr;
  state_ = state_ == Visibility::FadingIn ? Visibility::Visible : Visibility::Invisible;
}

}  // namespace game
