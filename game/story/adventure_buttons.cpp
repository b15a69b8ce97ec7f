/*
 * Runs the switch for automatic reading and a menu that folds out. The mode itself belongs to the
 * view: a click asks the view to change it, and Show then reads it back. Init must come before the
 * first click, as it sets the view.
 */
#include "game/story/adventure_buttons.h"

#include "engine/object/description.h"
#include "game/story/adventure_view.h"

namespace game {

COMPONENT(AdventureButtons)
COMPONENT(AdventureOptionToggleButtonView)

void AdventureButtons::Describe(Description& d) {
  d.Fields<&AdventureButtons::ButtonOn_, &AdventureButtons::ButtonOff_>();
  d.Handlers<&AdventureButtons::OnClickAuto>();
}

void AdventureButtons::Init(AdventureView& view) {
  view_ = view;
  Show();
}

void AdventureButtons::OnClickAuto() {
  if (view_->IsModeAutoMessage()) {
    view_->OnClickPlayManual();
  } else {
    view_->OnClickPlayAuto();
  }
  Show();
}

void AdventureButtons::Show() {
  // Each button is visible while its action is possible, so ButtonOn_ shows while the mode is off.
  ButtonOn_->SetActive(!view_->IsModeAutoMessage());
  ButtonOff_->SetActive(view_->IsModeAutoMessage());
}

void AdventureOptionToggleButtonView::Describe(Description& d) {
  d.Fields<&AdventureOptionToggleButtonView::HideTargets_>();
  d.Handlers<&AdventureOptionToggleButtonView::OnClick>();
}

void AdventureOptionToggleButtonView::Activate(bool on) {
  is_open_ = on;
  for (const Ref<Object>& target : HideTargets_) target->SetActive(on);
}

}  // namespace game
