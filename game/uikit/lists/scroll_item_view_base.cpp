#include "game/uikit/lists/scroll_item_view_base.h"

#include "engine/object/description.h"

namespace game {

void ScrollItemViewBase::Describe(Description& d) {
  d.Fields<&ScrollItemViewBase::ScrollView_, &ScrollItemViewBase::Grid_,
           &ScrollItemViewBase::ScrollableSine0_, &ScrollItemViewBase::ScrollableSine1_>();
}

void ScrollItemViewBase::Init() {
  AddItems();
  for (ScrollableSineView* arrow : {ScrollableSine0_.get(), ScrollableSine1_.get()}) {
    arrow->object().SetActive(IsScrollable());
    if (!IsScrollable()) continue;
    arrow->Init();
    arrow->ActionPingpong();
  }
}

void ScrollItemViewBase::Update_() {
  using State = ScrollableSineView::EStateAlpha;
  if (!IsScrollable()) return;
  // Shows an arrow at its own end of the list and hides it a little way from there.
  const auto show = [](ScrollableSineView& arrow, float way) {
    if (way <= 0 && arrow.StateAlpha() == State::Invisible) arrow.ActionFadeIn();
    if (way > 0.01f && arrow.StateAlpha() == State::Visible) arrow.ActionFadeOut();
  };
  show(*ScrollableSine1_, ScrollView_->Value());
  show(*ScrollableSine0_, 1 - ScrollView_->Value());
}

}  // namespace game
