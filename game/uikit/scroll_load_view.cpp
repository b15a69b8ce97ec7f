/*
 * Shows one page of a list in a grid and changes pages by sliding it. Init() picks the page and
 * CreateItems() fills it. Arrows and flicks both end in Slide(), which stores a chain of actions
 * in swipe_, and OnFrame() steps that chain. Halfway through, with the old page moved away, the
 * chain changes the page number and makes the new items. Init() has to come first, because the
 * other steps use the resting place and the item maker that it stores.
 */
#include "game/uikit/scroll_load_view.h"

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "game/uikit/touch_event.h"

namespace game {

constexpr float kSwipe = 640;  // units
constexpr float kSeconds = 0.2f;

COMPONENT(ScrollLoadView)

void ScrollLoadView::Describe(Description& d) {
  d.Fields<&ScrollLoadView::Grid_, &ScrollLoadView::ScrollSineLeft_, &ScrollLoadView::ScrollSineRight_>();
  d.Handlers<&ScrollLoadView::OnTargetDrag, &ScrollLoadView::OnTargetDragEnd>();
}

void ScrollLoadView::Init(int itemCount, int gridSize, int currentItem, HowToCreateItem howToCreateItem) {
  item_count_ = itemCount;
  grid_size_ = gridSize;
  // Whole division gives the page: item 23 with 10 to a page is on page 2, counted from 0.
  grid_current_ = currentItem / gridSize;
  create_ = std::move(howToCreateItem);
  const Vec3 here = Grid_->object().position();
  // Taken only the first time, since a later call may find the grid in the middle of a drag or
  // slide.
  if (!home_) home_ = here.x;
  swipe_ = nullptr;
  Grid_->object().SetPosition({*home_, here.y, here.z});
  for (ScrollableSineView* arrow : {ScrollSineLeft_.get(), ScrollSineRight_.get()}) {
    arrow->Init();
    arrow->ActionPingpong();
  }
  ScrollSineLeft_->EnableTouch(Bind(this, &ScrollLoadView::MoveRight));
  ScrollSineRight_->EnableTouch(Bind(this, &ScrollLoadView::MoveLeft));
  SineSetFadeAction();
}

// An arrow is shown only while there is a page on its side. The left one leads to the page before,
// so it follows IsMovableRight().
void ScrollLoadView::SineSetFadeAction() {
  IsMovableRight() ? ScrollSineLeft_->ActionFadeIn() : ScrollSineLeft_->ActionFadeOut();
  IsMovableLeft() ? ScrollSineRight_->ActionFadeIn() : ScrollSineRight_->ActionFadeOut();
}

void ScrollLoadView::CreateItems() {
  Clear();
  const int first = grid_current_ * grid_size_;
  // The last page may be short: with 23 items and 10 to a page, page 2 makes items 20 to 22.
  for (int i = first; i < std::min(first + grid_size_, item_count_); ++i) create_(i, *Grid_);
  for (const auto& child : Grid_->object().children()) {
    auto* touch = child->GetBelow<TouchEvent>();
    if (!touch) continue;
    touch->EventUiDrag.Add(Bind(this, &ScrollLoadView::OnTargetDrag));
    touch->EventUiDragEnd.Add(Bind(this, &ScrollLoadView::OnTargetDragEnd));
  }
}

// ClearItem() must take the item out of the grid's children at once, also when overridden, or this
// loop never ends.
void ScrollLoadView::Clear() {
  while (!Grid_->object().children().empty()) ClearItem(*Grid_->object().children().front());
}

void ScrollLoadView::OnTargetDrag(Vec2 way) {
  Object& grid = Grid_->object();
  float x = grid.position().x + way.x;
  // With no next page the grid can't go left of its resting place, and with no page before it
  // can't go right of it. A single page therefore stays put.
  if (!IsMovableLeft()) x = std::max(x, *home_);
  if (!IsMovableRight()) x = std::min(x, *home_);
  grid.SetPosition({x, grid.position().y, grid.position().z});
  flick_.Move(way, TheClock().Delta());
}

void ScrollLoadView::OnTargetDragEnd() {
  // The result and the way are read before the discriminator is replaced by a fresh one for the
  // next drag.
  const bool flicked = flick_.Release();
  const float way = flick_.Vec2Acc().x;
  flick_ = {FlickDiscrimnator::Direction::Horizontal, 600};
  if (flicked && way > 0 && IsMovableRight()) return MoveRight();
  if (flicked && way < 0 && IsMovableLeft()) return MoveLeft();
  const Vec3 here = Grid_->object().position();
  swipe_ = CAction::MoveLocalTo::Create(&Grid_->object(), kSeconds, {*home_, here.y, here.z});
}

// Side 1 moves right to the page before, -1 left to the next. With the grid resting at 0, -1
// slides it to -640, changes the page, puts it at 640 and slides it back to 0. The second move
// needs its start spelled out, because all three actions are made now, while the grid is still at
// its old place.
void ScrollLoadView::Slide(float side) {
  const Vec3 here = Grid_->object().position();
  const Vec3 home{*home_, here.y, here.z}, away{kSwipe * side, 0, 0};
  swipe_ = CAction::Sequence::Create(
      {CAction::MoveLocalTo::Create(&Grid_->object(), kSeconds, home + away, Easing::SineIn),
       CAction::Func::Create([this, side] { WhenSwipeTargetExit(side < 0); }),
       CAction::MoveLocal::Create(&Grid_->object(), kSeconds, home - away, home, Easing::SineOut)});
}

void ScrollLoadView::WhenSwipeTargetExit(bool isLeftSwipe) {
  grid_current_ += isLeftSwipe ? 1 : -1;
  SineSetFadeAction();
  CreateItems();
}

void ScrollLoadView::OnFrame(float delta) {
  // The step may run the item maker, which may call Init() and so replace swipe_. The copy keeps
  // the running action alive, and the comparison keeps a newer one from being cleared.
  const CAction::ActionPtr swipe = swipe_;
  if (swipe && swipe->Apply(delta) >= 0 && swipe == swipe_) swipe_ = nullptr;
}

}  // namespace game
