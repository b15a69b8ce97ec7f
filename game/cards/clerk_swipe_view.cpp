/*
 * Turns drags on a target object into steps through numbered places. OnTargetDrag moves the target
 * and feeds the flick detector; OnTargetDragEnd then starts either Turn, which changes the index
 * between two slides, or a slide back to the start. Drags are ignored while a turn runs. Init must
 * come first, since it records the resting position, and WhenTurned must be set before the first
 * turn.
 */
#include "game/cards/clerk_swipe_view.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"

namespace game {

constexpr float kSwipe = 640;  // units
constexpr float kSeconds = 0.2f;

void ClerkSwipeView::Describe(Description& d) {
  d.Fields<&ClerkSwipeView::SwipeTarget_, &ClerkSwipeView::MainScrollableSineLeft_,
           &ClerkSwipeView::MainScrollableSineRight_>();
  d.Handlers<&ClerkSwipeView::OnTargetDrag, &ClerkSwipeView::OnTargetDragEnd>();
}
COMPONENT(ClerkSwipeView)

void ClerkSwipeView::Init(int indexMax, int index) {
  index_max_ = indexMax;
  pos_x_start_ = SwipeTarget_->position().x;
  for (ScrollableSineView* arrow : {MainScrollableSineLeft_.get(), MainScrollableSineRight_.get()}) {
    arrow->Init();
    arrow->ActionPingpong();
  }
  SetIndexCurrent(index);
}

void ClerkSwipeView::SetIndexCurrent(int index) {
  index_ = index;
  // Of 3 places, index 0 shows only the right arrow, 1 both and 2 only the left.
  index_ > 0 ? MainScrollableSineLeft_->ActionFadeIn() : MainScrollableSineLeft_->ActionFadeOut();
  index_ < index_max_ - 1 ? MainScrollableSineRight_->ActionFadeIn()
                          : MainScrollableSineRight_->ActionFadeOut();
}

void ClerkSwipeView::OnTargetDrag(Vec2 way) {
  if (turn_.IsRunning()) return;
  // A spring still running would pull against the finger.
  spring_.Stop();
  const Vec3 here = SwipeTarget_->position();
  float x = here.x + way.x;
  // At either end the target can't be pulled towards a neighbour that doesn't exist. With a single
  // place both limits hold, and it stays put.
  if (index_ >= index_max_ - 1) x = std::max(x, pos_x_start_);
  if (index_ < 1) x = std::min(x, pos_x_start_);
  SwipeTarget_->SetPosition({x, here.y, here.z});
  flick_.Move(way, TheClock().Delta());
}

void ClerkSwipeView::OnTargetDragEnd() {
  // Taken out and reset even during a turn, so that the next drag starts with a fresh detector.
  const FlickDiscrimnator flick = std::exchange(flick_, {FlickDiscrimnator::Direction::Horizontal, 600});
  if (turn_.IsRunning()) return;
  const int step = flick.Vec2Acc().x > 0 ? -1 : 1;
  if (flick.Release() && index_ + step >= 0 && index_ + step < index_max_) {
    turn_ = Start(Turn(step));
  } else {
    spring_ = Start(Slide(SwipeTarget_->position().x, pos_x_start_, Easing::Linear));
  }
}

Routine ClerkSwipeView::Turn(int step) {
  // For step 1 the target leaves to 640 left of its start and comes back in from 640 to the right.
  const float away = kSwipe * static_cast<float>(step);
  co_await Slide(SwipeTarget_->position().x, pos_x_start_ - away, Easing::SineIn);
  SetIndexCurrent(index_ + step);
  co_await WhenTurned();
  co_await Slide(pos_x_start_ + away, pos_x_start_, Easing::SineOut);
}

Routine ClerkSwipeView::Slide(float from, float to, Ease ease) {
  const Vec3 here = SwipeTarget_->position();
  const auto motion = CAction::MoveLocal::Create(SwipeTarget_.get(), kSeconds, {from, here.y, here.z},
                                                 {to, here.y, here.z}, ease);
  while (motion->Apply(TheClock().Delta()) < 0) co_await NextFrame();
}

}  // namespace game
