/*
 * Extends the base dialog's description with the handler for a choice.
 */
#include "game/layout_edit/caffe_setting_menu.h"

namespace game {

COMPONENT(CaffeSettingMenu)
void CaffeSettingMenu::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Handlers<&CaffeSettingMenu::OnChoose>();
}

}  // namespace game
