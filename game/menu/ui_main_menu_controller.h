#pragma once
// The frame around the main scenes.

#include "engine/draw/panel.h"
#include "game/menu/ui_main_menu_header_view.h"
#include "game/menu/ui_main_menu_stamina_view.h"

namespace game {

// Stands on the part "cafe_menu", which every main scene holds.
class UIMainMenuController : public Component {
 public:
  static void Describe(Description& d);

  // Sets it up for the scene that belongs to a button. It stays out of sight until PlayInitialAnimation.
  void Init(UIMainMenuModel::Button current);
  void PlayInitialAnimation() { HeaderView_->PlayInitialAnimation(); }

  UIMainMenuHeaderView& HeaderView() const { return *HeaderView_; }

 private:
  Ref<UIMainMenuHeaderView> HeaderView_;
  Ref<UIMainMenuStaminaView> StaminaView_;
  Ref<Panel> Panel_;
};

}  // namespace game
