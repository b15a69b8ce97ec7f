/*
 * Joins the gacha selection and the main menu in one scene, and starts the menu's initial
 * animation from the hook for the end of the fade.
 */
#pragma once
// The scene of the gachas.

#include "game/frame/scene_base.h"
#include "game/gacha/gacha_select_controller.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

class GachaSceneController : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnStart() override;
  void FadeEndComplete() override { MainMenu_->PlayInitialAnimation(); }

 private:
  Ref<GachaSelectController> GachaSelect_;
  Ref<UIMainMenuController> MainMenu_;
};

}  // namespace game
