#pragma once
// The scene of the staff.

#include "game/cards/clerk_view_manager.h"
#include "game/frame/scene_base.h"
#include "game/menu/ui_sub_menu_clerk_controller.h"

namespace game {

class UIMainMenuController;

// Shows the staff screens below the menu, and ties the two together. ClerkSelectArg says where to begin.
class ClerkSelectSceneController : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnStart() override;
  void FadeEndComplete() override;

 private:
  RoutineOf<bool> FinishView();
  void ChangeButton();

  ClerkViewManager::Screen View_ = ClerkViewManager::Screen::CafeClerkSelect;  // without an argument
  Ref<UIMainMenuController> Menu_;
  Ref<ClerkViewManager> view_manager_;
};

}  // namespace game
