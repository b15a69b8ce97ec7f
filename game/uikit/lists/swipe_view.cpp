#include "game/uikit/lists/swipe_view.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"

namespace game {

constexpr float kSwipe = 640;  // units
constexpr float kSeconds = 0.2f;

void SwipeView::Describe(Description& d) {
  d.Fields<&SwipeView::SwipeTarget_, &SwipeView::ScrollSignLeft_, &SwipeView::ScrollSignRight_>();
  d.Handlers<&SwipeView::OnTargetDrag, &SwipeView::OnTargetDragEnd>();
}
COMPONENT(SwipeView)

void SwipeView::Init(int index_max, int index) {
  turn_.Stop();
  spring_.Stop();
  const Vec3 here = target().position();
  if (!home_) home_ = here.x;
  target().SetPosition({*home_, here.y, here.z});

  index_max_ = index_max;
  for (ScrollableSignView* arrow : {ScrollSignLeft_.get(), ScrollSignRight_.get()}) {
    arrow->Init();
    arrow->ActionPingpong();
  }
  ScrollSignLeft_->EnableTouch(Guard(this, [this] { Turn(-1); }));
  ScrollSignRight_->EnableTouch(Guard(this, [this] { Turn(1); }));
  SetIndexCurrent(index);
}

void SwipeView::SetIndexCurrent(int index) {
  index_ = index;
  index_ > 0 ? ScrollSignLeft_->ActionFadeIn() : ScrollSignLeft_->ActionFadeOut();
  index_ < index_max_ - 1 ? ScrollSignRight_->ActionFadeIn() : ScrollSignRight_->ActionFadeOut();
}

void SwipeView::OnTargetDrag(Vec2 way) {
  if (turn_.IsRunning()) return;
  spring_.Stop();
  const Vec3 here = target().position();
  float x = here.x + way.x;
  if (index_ >= index_max_ - 1) x = std::max(x, *home_);
  if (index_ < 1) x = std::min(x, *home_);
  target().SetPosition({x, here.y, here.z});
  flick_.Move(way, TheClock().Delta());
}

void SwipeView::OnTargetDragEnd() {
  const FlickDiscriminator flick = std::exchange(flick_, {FlickDiscriminator::Direction::Horizontal, 600});
  if (turn_.IsRunning() || (flick.Release() && Turn(flick.Vec2Acc().x > 0 ? -1 : 1))) return;
  spring_ = Start(Slide(target().position().x, *home_, Easing::Linear));
}

bool SwipeView::Turn(int step) {
  if (turn_.IsRunning() || index_ + step < 0 || index_ + step >= index_max_) return false;
  spring_.Stop();
  turn_ = Start(TurnOver(step));
  return true;
}

Routine SwipeView::TurnOver(int step) {
  const float away = kSwipe * static_cast<float>(step);
  co_await Slide(target().position().x, *home_ - away, Easing::SineIn);
  SetIndexCurrent(index_ + step);
  co_await when_turned();
  co_await Slide(*home_ + away, *home_, Easing::SineOut);
}

Routine SwipeView::Slide(float from, float to, Ease ease) {
  const Vec3 here = target().position();
  const auto motion =
      Actions::MoveLocal::Create(&target(), kSeconds, {from, here.y, here.z}, {to, here.y, here.z}, ease);
  while (motion->Apply(TheClock().Delta()) < 0) co_await NextFrame();
}

}  // namespace game
