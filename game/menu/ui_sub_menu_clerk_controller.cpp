#include "game/menu/ui_sub_menu_clerk_controller.h"

#include "game/avatar/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_footer_view.h"

namespace game {

void UISubMenuClerkController::Describe(Description& d) {
  UISubMenuBase::Describe(d);
  d.Fields<&UISubMenuClerkController::Buttons_>();
  d.Handlers<&UISubMenuClerkController::OnClickScreen, &UISubMenuClerkController::OnClickAvatar>();
}
COMPONENT(UISubMenuClerkController)

void UISubMenuClerkController::Open(UIMainMenuFooterView& footer, FooterLight light) {
  auto& menu = Make<UISubMenuClerkController>("menu/SubMenuClerk", std::move(light));
  menu.show_ = footer.did_select_clerk_screen;
  const auto open = static_cast<size_t>(footer.clerk_screen.value_or(ClerkScreen::Detail));
  if (open < menu.Buttons_.size()) menu.Buttons_[open]->SetEnabled(false);
}

void UISubMenuClerkController::OnClickScreen(ClerkScreen screen) {
  if (show_) return CloseThen([show = show_, screen] { show(screen); });
  LeaveFor(ShowClerks{screen});
}

void UISubMenuClerkController::OnClickAvatar() {
  LeaveFor(ShowDressingRoom{});
}

}  // namespace game
