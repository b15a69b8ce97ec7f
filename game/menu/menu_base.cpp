#include "game/menu/menu_base.h"

#include "game/uikit/all_buttons.h"

namespace game {

void MenuBase::Describe(Description& d) {
  WindowBase::Describe(d);
  d.Handlers<&MenuBase::OnTapBeside>();
}

void MenuBase::Init() {
  View_->ChangeButtonList({});  // disabled ones stay disabled
  View_->PopIn();
}

void MenuBase::OnTapBeside() {
  // After a double tap on the footer's button, the second tap is beside the menu that has just opened.
  if (!TheButtons().IsWindowMoving()) CloseThen({});
}

void MenuBase::CloseThen(std::function<void()> next) {
  if (std::exchange(is_closing_, true)) return;
  Start([this, next = std::move(next)]() -> Routine {
    co_await Close();
    if (next) next();
  });
}

}  // namespace game
