#include "game/menu/ui_sub_menu_clerk_controller.h"

#include "game/menu/leaving.h"
#include "game/menu/ui_main_menu_footer_view.h"

namespace game {

void UISubMenuClerkController::Describe(Description& d) {
  UISubMenuBase::Describe(d);
  d.Fields<&UISubMenuClerkController::Buttons_>();
  d.Handlers<&UISubMenuClerkController::OnClickCafeTeam, &UISubMenuClerkController::OnClickPazzle,
             &UISubMenuClerkController::OnClickListClerk, &UISubMenuClerkController::OnClickAvatar>();
}
COMPONENT(UISubMenuClerkController)

void UISubMenuClerkController::Open(UIMainMenuFooterView& footer, FooterLight light) {
  auto& menu = Make<UISubMenuClerkController>("Common/MainMenu/Sub/UI_SubStaff", std::move(light));
  menu.DidClickButton_ = footer.DidClerkSelectSubButton;
  const DisableButton open = footer.DisableButtonClerk;
  if (open != DisableButton::None) menu.Buttons_[static_cast<size_t>(open)]->SetEnabled(false);
}

void UISubMenuClerkController::Show(DisableButton screen) {
  if (DidClickButton_) return CloseThen([show = DidClickButton_, screen] { show(screen); });
  SceneArgumentManager::Instance().Attach(std::make_unique<ClerkSelectArg>(screen));
  LeaveFor(Scene::ClerkSelect);
}

void UISubMenuClerkController::OnClickAvatar() {
  LeaveFor(Scene::AvatarModify, SceneArguments{});
}

}  // namespace game
