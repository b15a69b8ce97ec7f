#pragma once
// What can be done with the café as a whole.

#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

enum class CafeSetting { Nothing, WallFloor, FloorWide, ChangeItem };

class CafeSettingMenuController : public Question<CafeSetting> {
 public:
  static constexpr std::string_view kLayout = "layout_edit/CafeSettingMenu";
  static void Describe(Description& d);

  void Show() {}
  void OnChoose(CafeSetting setting) { Answer(setting); }
};

}  // namespace game
