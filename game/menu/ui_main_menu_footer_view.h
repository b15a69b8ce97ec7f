#pragma once
// The counter at the bottom of the main scenes.

#include <functional>
#include <optional>
#include <vector>

#include "game/menu/screens.h"
#include "game/names.h"

namespace game {

class UIButtonEx;
class UIMainMenuFooterButton;

// Six buttons that lead through the whole game.
class UIMainMenuFooterView : public Component {
 public:
  // Lights the scene's own button. In the game's first scene with such a menu all stay below the screen until
  // PlayInitialAnimation, and then hop up one after the other.
  void Init(MenuButton current);
  void PlayInitialAnimation();

  // The player has tapped one.
  Event<MenuButton> did_select;

  FooterLight Light(MenuButton button);
  // There is something new about friends.
  void SetFriendButtonNoticeIcon(bool on);
  UIButtonEx& GetCafeButton() const;

  // --- for the staff's scene ---
  // The screen on show is grey in the staff's menu, and the others are opened in place.
  std::optional<ClerkScreen> clerk_screen;
  std::function<void(ClerkScreen)> did_select_clerk_screen;

 private:
  UIMainMenuFooterButton& Of(MenuButton button) const { return *Buttons_[static_cast<size_t>(button)]; }
  Routine RiseOneByOne();

  static inline bool have_risen_ = false;
  FIELDS(std::vector<Ref<UIMainMenuFooterButton>>, Buttons_);  // by MenuButton
};

}  // namespace game
