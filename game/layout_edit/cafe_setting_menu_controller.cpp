/*
 * Adds OnChoose to the base dialog's handlers, so a choice becomes the answer.
 */
#include "game/layout_edit/cafe_setting_menu_controller.h"

namespace game {

COMPONENT(CafeSettingMenuController)
void CafeSettingMenuController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&CafeSettingMenuController::OnChoose>();
}

}  // namespace game
