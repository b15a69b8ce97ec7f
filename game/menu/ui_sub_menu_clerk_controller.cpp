// The menu of the clerks' button.

#include "game/avatar/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/ui_sub_menu_base.h"

namespace game {

// The café's decks, the partner for the puzzle, all cards, and the avatar's looks.
class UISubMenuClerkController : public SubMenuFor<ShowClerkMenu> {
 public:
  void Show(ShowClerkMenu what) override {
    did_select_ = std::move(what.did_select);
    const auto open = static_cast<size_t>(what.open.value_or(ClerkScreen::Detail));
    if (open < Buttons_.size()) Buttons_[open]->SetEnabled(false);
  }

  HANDLER(OnClickScreen, ClerkScreen screen) {
    if (did_select_) return CloseThen([select = did_select_, screen] { select(screen); });
    LeaveFor(ShowClerks{screen});
  }
  HANDLER(OnClickAvatar) { LeaveFor(ShowDressingRoom{}); }

 private:
  FIELDS(std::vector<Ref<Button>>, Buttons_);    // by ClerkScreen
  std::function<void(ClerkScreen)> did_select_;  // replaces the screen; null outside the clerks' scene
};
COMPONENT(UISubMenuClerkController)

}  // namespace game
