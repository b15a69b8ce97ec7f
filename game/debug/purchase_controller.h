#pragma once
// The scene in which developers try the store.

#include "game/frame/scene_base.h"
#include "game/menu/ui_main_menu_controller.h"
#include "game/purchase/purchaser.h"

namespace game {

// A button for each pack that the shop doesn't show. What was bought is credited without a word.
class PurchaseController : public SceneBase {
 public:
  static void Describe(Description& d);

  void OnStart() override;
  void FadeEndComplete() override { MainController_->PlayInitialAnimation(); }

  // `button`: from 0.
  void OnTap(int button);

 private:
  Routine Buy(std::string id);

  Ref<Purchaser> Purchaser_;
  Ref<UIMainMenuController> MainController_;
  std::vector<std::string> product_id_;  // by button
  RoutineHandle buying_;
};

}  // namespace game
