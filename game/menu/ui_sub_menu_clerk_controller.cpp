#include "game/avatar/screens.h"
#include "game/menu/ui_sub_menu_clerk_controller.h"

#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_footer_view.h"

namespace game {

void UISubMenuClerkController::Describe(Description& d) {
  UISubMenuBase::Describe(d);
  d.Fields<&UISubMenuClerkController::Buttons_>();
  d.Handlers<&UISubMenuClerkController::OnClickCafeDeck, &UISubMenuClerkController::OnClickPuzzle,
             &UISubMenuClerkController::OnClickListClerk, &UISubMenuClerkController::OnClickAvatar>();
}
COMPONENT(UISubMenuClerkController)

void UISubMenuClerkController::Open(UIMainMenuFooterView& footer, FooterLight light) {
  auto& menu = Make<UISubMenuClerkController>("menu/SubMenuClerk", std::move(light));
  menu.did_click_button_ = footer.did_clerk_select_sub_button;
  const DisableButton open = footer.disable_button_clerk;
  if (open != DisableButton::None) menu.Buttons_[static_cast<size_t>(open)]->SetEnabled(false);
}

void UISubMenuClerkController::Show(DisableButton screen) {
  if (did_click_button_) return CloseThen([show = did_click_button_, screen] { show(screen); });
  SceneArgumentManager::Inst().Attach(std::make_unique<ClerkSelectArg>(screen));
  LeaveFor(Scene::ClerkSelect);
}

void UISubMenuClerkController::OnClickAvatar() {
  LeaveFor(ShowDressingRoom{});
}

}  // namespace game
