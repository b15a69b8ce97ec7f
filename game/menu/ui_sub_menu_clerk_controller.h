#pragma once
// The menu of the staff's button.

#include <optional>

#include "game/cards/screens.h"
#include "game/menu/ui_sub_menu_base.h"

namespace game {

class UIMainMenuFooterView;

// The café's deck, the partner in the puzzle, all cards, and the player's own looks.
class UISubMenuClerkController : public UISubMenuBase {
 public:
  static void Describe(Description& d);
  // The footer knows which screen is open already.
  static void Open(UIMainMenuFooterView& footer, FooterLight light);

  void OnClickScreen(ClerkScreen screen);
  void OnClickAvatar();

 private:
  std::vector<Ref<Button>> Buttons_;       // by ClerkScreen
  std::function<void(ClerkScreen)> show_;  // in place; null outside the staff's scene
};

}  // namespace game
