#include "game/menu/ui_sub_menu_base.h"

#include "game/uikit/input_manager.h"

namespace game {

void UISubMenuBase::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&UISubMenuBase::OnClickTouchBlocker>();
}

void UISubMenuBase::Init() {
  View_->ChangeButtonList({});  // grey ones stay grey
  View_->PopIn();
}

void UISubMenuBase::OnClickTouchBlocker() {
  // The second tap of two on the footer's button falls beside the menu that the first one has opened.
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
