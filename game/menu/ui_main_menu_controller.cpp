#include "game/menu/ui_main_menu_controller.h"

#include "engine/object/description.h"
#include "game/uikit/ui_panel_extension.h"

namespace game {

void UIMainMenuController::Describe(Description& d) {
  d.Field("HeaderView", &UIMainMenuController::HeaderView_);
  d.Field("StaminaView", &UIMainMenuController::StaminaView_);
  d.Field("Panel", &UIMainMenuController::Panel_);
}
COMPONENT(UIMainMenuController)

void UIMainMenuController::Init(UIMainMenuModel::Button current) {
  StaminaView_->Init();
  HeaderView_->Init(current);
  UIPanelExtension::SetHighPriority(*Panel_);
}

}  // namespace game
