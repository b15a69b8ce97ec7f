#include "game/menu/ui_sub_menu_base.h"

#include "game/uikit/input_manager.h"

namespace game {

void UISubMenuBase::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&UISubMenuBase::OnClickTouchBlocker>();
}

void UISubMenuBase::Init() {
  View_->ChangeButtonList({});  // disabled ones stay disabled
  View_->PopIn();
}

void UISubMenuBase::OnClickTouchBlocker() {
  // After a double tap on the footer's button, the second tap is beside the menu that has just opened.
  if (!InputManager::Inst().IsWindowMoving()) CloseThen({});
}

void UISubMenuBase::CloseThen(std::function<void()> next) {
  if (std::exchange(is_closing_, true)) return;
  Start([this, next = std::move(next)]() -> Routine {
    co_await Close();
    if (next) next();
  });
}

}  // namespace game
