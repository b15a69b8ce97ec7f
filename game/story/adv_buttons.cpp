/*
 * Switches a story between automatic and manual play, and shows or hides a group of option
 * objects. The view owns the mode and the buttons are set from it after a click, so Init must
 * store view_ before Show reads it.
 */
#include "game/story/adv_buttons.h"

#include "engine/object/description.h"
#include "game/story/adv_view.h"

namespace game {

COMPONENT(AdvButtons)
COMPONENT(AdvOptionToggleButtonView)

void AdvButtons::Describe(Description& d) {
  d.Fields<&AdvButtons::ButtonOn_, &AdvButtons::ButtonOff_>();
  d.Handlers<&AdvButtons::OnClickAuto>();
}

void AdvButtons::Init(AdvView& view) {
  view_ = view;
  Show();
}

void AdvButtons::OnClickAuto() {
  if (view_->IsModeAutoMessage()) {
    view_->OnClickPlayManual();
  } else {
    view_->OnClickPlayAuto();
  }
  Show();
}

void AdvButtons::Show() {
  // ButtonOn_ is the way into automatic play, so it shows while play is manual; ButtonOff_ is the
  // reverse.
  ButtonOn_->SetActive(!view_->IsModeAutoMessage());
  ButtonOff_->SetActive(view_->IsModeAutoMessage());
}

void AdvOptionToggleButtonView::Describe(Description& d) {
  d.Fields<&AdvOptionToggleButtonView::HideTargets_>();
  d.Handlers<&AdvOptionToggleButtonView::OnClick>();
}

void AdvOptionToggleButtonView::Activate(bool on) {
  is_open_ = on;
  for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
}

}  // namespace game
