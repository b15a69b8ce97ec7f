#include "game/uikit/lists/swipe_view.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/touch_area.h"
#include "game/uikit/lists/page_number.h"
#include "game/uikit/motion.h"

namespace game {

constexpr Vec3 kAside{640, 0};
constexpr float kSeconds = 0.2f;
constexpr float kFlick = 600;  // units a second

void SwipeView::Describe(Description& d) {
  d.Fields<&SwipeView::Target_, &SwipeView::Number_>();
  d.Handlers<&SwipeView::OnBack, &SwipeView::OnNext>();
}
COMPONENT(SwipeView)

void SwipeView::Init(int count, int page) {
  turn_.Stop();
  spring_.Stop();
  if (!home_) {
    home_ = Target_->position();
    HearDrags(*Target_);
  }
  Target_->SetPosition(*home_);
  count_ = count;
  SetPage(page);
}

void SwipeView::SetPage(int page) {
  page_ = page;
  Number_->Show(page, count_);
}

void SwipeView::HearDrags(Object& object) {
  for (TouchArea* area : object.GetAllBelow<TouchArea>()) {
    area->drag.Add(Bind(this, &SwipeView::Pull));
    area->drag_end.Add(Bind(this, &SwipeView::LetGo));
  }
}

void SwipeView::Pull(Vec2 way) {
  if (turn_.IsRunning()) return;
  spring_.Stop();
  Vec3 here = Target_->position();
  here.x += way.x;
  if (page_ + 1 >= count_) here.x = std::max(here.x, home_->x);
  if (page_ < 1) here.x = std::min(here.x, home_->x);
  Target_->SetPosition(here);
  way_ += way.x;
  seconds_ += TheClock().Delta();
}

void SwipeView::LetGo() {
  const float way = std::exchange(way_, 0), seconds = std::exchange(seconds_, 0);
  const bool is_flick = std::abs(way) >= kFlick * seconds && way != 0;
  if (turn_.IsRunning() || (is_flick && Turn(way > 0 ? -1 : 1))) return;
  spring_ = Start(Motion(kSeconds, MoveTo(*Target_, *home_)));
}

bool SwipeView::Turn(int step) {
  if (turn_.IsRunning() || page_ + step < 0 || page_ + step >= count_) return false;
  spring_.Stop();
  turn_ = Start(TurnOver(step));
  return true;
}

Routine SwipeView::TurnOver(int step) {
  const Vec3 aside = kAside * static_cast<float>(step);
  const int before = page_;
  co_await Motion(kSeconds, MoveTo(*Target_, *home_ - aside, ease::SineIn));
  if (page_ == before) SetPage(page_ + step);  // otherwise the player has chosen another one meanwhile
  co_await when_turned();
  Target_->SetPosition(*home_ + aside);
  co_await Motion(kSeconds, MoveTo(*Target_, *home_, ease::SineOut));
}

}  // namespace game
