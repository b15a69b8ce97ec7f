#pragma once
// The footer of the main scenes.

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "game/menu/screens.h"
#include "game/names.h"

namespace game {

class GameButton;
class FooterButton;

// Six buttons that lead through the whole game.
class MainMenuFooter : public Component {
 public:
  // Lights the scene's own button. In the first scene with this menu, all buttons stay below the screen until
  // PlayInitialAnimation, and then jump up one after the other.
  void Init(MenuButton current);
  void PlayInitialAnimation();

  // The player has tapped one.
  Event<MenuButton> did_select;

  FooterLight Light(MenuButton button);
  // Shows that there is something new about friends.
  void SetFriendButtonNoticeIcon(bool on);
  GameButton& GetCafeButton() const;

  // --- for the clerks' scene ---
  // The current screen is disabled in the clerks' menu. The others replace it, without a change of scenes.
  std::optional<ClerkScreen> clerk_screen;
  std::function<void(ClerkScreen)> did_select_clerk_screen;

 private:
  FooterButton& Of(MenuButton button) const { return *Buttons_[static_cast<size_t>(button)]; }
  Routine RiseOneByOne();

  static inline bool have_risen_ = false;
  FIELDS(std::vector<Ref<FooterButton>>, Buttons_);  // by MenuButton
  std::vector<std::shared_ptr<void>> hears_;
};

}  // namespace game
