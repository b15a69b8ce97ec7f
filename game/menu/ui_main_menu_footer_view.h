#pragma once
// The counter at the bottom of the main scenes.

#include <functional>
#include <vector>

#include "game/menu/ui_main_menu_footer_button.h"
#include "game/menu/ui_sub_menu_clerk_controller.h"

namespace game {

// Six buttons that lead through the whole game.
class UIMainMenuFooterView : public Component {
 public:
  using Button = UIMainMenuModel::Button;

  static void Describe(Description& d);

  // Lights the scene's own button. All stay below the screen until PlayInitialAnimation.
  void Init(Button current, std::function<void(Button)> did_select);
  void PlayInitialAnimation();

  FooterLight Light(Button button) { return Of(button).Light(); }
  // There is something new about friends.
  void SetFriendButtonNoticeIcon(bool on) { Of(Button::Friend).SetNoticeBadge(on); }
  UIButtonEx& GetCafeButton() const { return Of(Button::Cafe).GetButton(); }

  // --- for the staff's scene ---
  // The screen on show is grey in the staff's menu, and the others are opened in place.
  UISubMenuClerkController::DisableButton disable_button_clerk =
      UISubMenuClerkController::DisableButton::None;
  std::function<void(UISubMenuClerkController::DisableButton)> did_clerk_select_sub_button;

 private:
  UIMainMenuFooterButton& Of(Button button) const { return *Buttons_[static_cast<size_t>(button)]; }
  Routine RiseOneByOne();

  std::vector<Ref<UIMainMenuFooterButton>> Buttons_;  // by UIMainMenuModel::Button
};

}  // namespace game
