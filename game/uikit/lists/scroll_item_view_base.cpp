#include "game/uikit/lists/scroll_item_view_base.h"

#include "engine/object/description.h"

namespace game {

void ScrollItemViewBase::Describe(Description& d) {
  d.Fields<&ScrollItemViewBase::ScrollView_, &ScrollItemViewBase::Grid_,
           &ScrollItemViewBase::ScrollableSign0_, &ScrollItemViewBase::ScrollableSign1_>();
}

void ScrollItemViewBase::Init() {
  AddItems();
  for (ScrollableSignView* arrow : {ScrollableSign0_.get(), ScrollableSign1_.get()}) {
    arrow->object().SetActive(IsScrollable());
    if (!IsScrollable()) continue;
    arrow->Init();
    arrow->ActionPingpong();
  }
}

void ScrollItemViewBase::UpdateView() {
  using State = ScrollableSignView::Visibility;
  if (!IsScrollable()) return;
  // Shows an arrow at its own end of the list and hides it a little way from there.
  const auto show = [](ScrollableSignView& arrow, float way) {
    if (way <= 0 && arrow.StateAlpha() == State::Invisible) arrow.ActionFadeIn();
    if (way > 0.01f && arrow.StateAlpha() == State::Visible) arrow.ActionFadeOut();
  };
  show(*ScrollableSign1_, ScrollView_->Value());
  show(*ScrollableSign0_, 1 - ScrollView_->Value());
}

}  // namespace game
