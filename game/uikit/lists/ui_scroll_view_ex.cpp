/*
 * Limits how far a scroll moves and settles it on a child. UIScrollViewEx cuts a step before the
 * base class moves by it; UICenterOnChildEx picks a page by its distance from the middle, and
 * Recenter then centres it.
 */
#include "game/uikit/lists/ui_scroll_view_ex.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(UIScrollViewEx)

void UIScrollViewEx::Describe(Description& d) {
  Scroll::Describe(d);
  d.Fields<&UIScrollViewEx::IsInbyMode_>();
}

void UIScrollViewEx::MoveRelative(Vec2 way) {
  if (IsInbyMode_ && direction() == Direction::Vertical) {
    const Rect window = Window(), content = Content();
    const float above =
        window.y + window.height - (content.y + content.height);  // how far the top is below the edge
    const float below = window.y - content.y;
    // With a window from 0 to 100 and contents from -50 to 100, above is 0 and below is 50: a step
    // of 80 becomes 50, one of -20 becomes 0. If the contents are shorter than the window, above
    // exceeds below and wins, which keeps the top at the edge.
    way.y = std::max(std::min(way.y, below), above);
  }
  Scroll::MoveRelative(way);
}

COMPONENT(UICenterOnChildEx)

void UICenterOnChildEx::Describe(Description& d) {
  CenterOnChild::Describe(d);
  d.Fields<&UICenterOnChildEx::ThresholdX_>();
}

void UICenterOnChildEx::Recenter() {
  UpdateCurrentPage();
  if (current_page_ >= 0) CenterOn(*object().children()[static_cast<size_t>(current_page_)]);
}

void UICenterOnChildEx::UpdateCurrentPage() {
  const Vec2 middle = MiddleToBe();
  scroll()->Stop();
  const auto& children = object().children();
  const int count = static_cast<int>(children.size());
  if (current_page_ >= 0 && current_page_ < count && ThresholdX_ != 0) {
    const float away = children[static_cast<size_t>(current_page_)]->WorldPosition().x - middle.x;
    // With a threshold of 50, a child 80 to the right of the middle gives way to the one before
    // it, a child 80 to the left to the one after.
    const int step = away > ThresholdX_ ? -1 : away < -ThresholdX_ ? 1 : 0;
    current_page_ = std::clamp(current_page_ + step, 0, count - 1);
    return;
  }
  float nearest = std::numeric_limits<float>::max();
  for (int i = 0; i < count; ++i) {
    const Object& child = *children[static_cast<size_t>(i)];
    const float distance = (child.WorldPosition().xy() - middle).Length();
    if (!child.IsActive() || distance >= nearest) continue;
    nearest = distance;
    current_page_ = i;
  }
}

}  // namespace game
