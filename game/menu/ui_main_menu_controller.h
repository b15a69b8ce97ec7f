#pragma once
// The frame around the main scenes.

#include "engine/draw/panel.h"
#include "game/menu/ui_main_menu_header_view.h"
#include "game/menu/ui_main_menu_stamina_view.h"
#include "state/player/user_info.h"

namespace game {

// Stands on the part "cafe_menu", which every main scene holds. When the café has reached a new level, it
// waits for a quiet moment and celebrates that.
class UIMainMenuController : public Component {
 public:
  UIMainMenuController();
  static void Describe(Description& d);

  // Sets it up for the scene that belongs to a button. It stays out of sight until PlayInitialAnimation.
  void Init(UIMainMenuModel::Button current);
  void PlayInitialAnimation() { HeaderView_->PlayInitialAnimation(); }

  UIMainMenuHeaderView& HeaderView() const { return *HeaderView_; }

  void OnDestroy() override;

 private:
  void OnExpUpdate();
  Routine CelebrateLevels(std::function<void()> didEnd);

  Ref<UIMainMenuHeaderView> HeaderView_;
  Ref<UIMainMenuStaminaView> StaminaView_;
  Ref<Panel> Panel_;
  const std::shared_ptr<UserInfo> user_;
  int hears_exp_ = 0;
};

}  // namespace game
