#pragma once
// The counter at the bottom of the main scenes.

#include <functional>
#include <optional>
#include <vector>

#include "game/cards/screens.h"
#include "game/menu/ui_main_menu_footer_button.h"

namespace game {

// Six buttons that lead through the whole game.
class UIMainMenuFooterView : public Component {
 public:
  using Button = UIMainMenuModel::Button;

  static void Describe(Description& d);

  // Lights the scene's own button. In the game's first scene with such a menu all stay below the screen until
  // PlayInitialAnimation, and then hop up one after the other.
  void Init(Button current, std::function<void(Button)> did_select);
  void PlayInitialAnimation();

  FooterLight Light(Button button) { return Of(button).Light(); }
  // There is something new about friends.
  void SetFriendButtonNoticeIcon(bool on) { Of(Button::Friend).SetNoticeBadge(on); }
  UIButtonEx& GetCafeButton() const { return Of(Button::Cafe).GetButton(); }

  // --- for the staff's scene ---
  // The screen on show is grey in the staff's menu, and the others are opened in place.
  std::optional<ClerkScreen> clerk_screen;
  std::function<void(ClerkScreen)> did_select_clerk_screen;

 private:
  UIMainMenuFooterButton& Of(Button button) const { return *Buttons_[static_cast<size_t>(button)]; }
  Routine RiseOneByOne();

  static inline bool have_risen_ = false;
  std::vector<Ref<UIMainMenuFooterButton>> Buttons_;  // by UIMainMenuModel::Button
};

}  // namespace game
