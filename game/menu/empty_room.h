#pragma once
// The main scenes that aren't furnished yet.

#include "game/frame/scene_base.h"
#include "game/menu/ui_main_menu_controller.h"

namespace game {

// The menu and the way home. Whoever furnishes a scene puts his own controller into its layout instead.
class EmptyRoom : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnStart() override { Menu_->Init(Button_); }
  void FadeEndComplete() override { Menu_->PlayInitialAnimation(); }

 private:
  Ref<UIMainMenuController> Menu_;
  UIMainMenuModel::Button Button_ = UIMainMenuModel::Button::Cafe;
};

}  // namespace game
