// The menu of the clerks' button.

#include <functional>
#include <utility>
#include <vector>

#include "game/avatar/screens.h"
#include "game/menu/leaving.h"
#include "game/menu/menu_base.h"

namespace game {

// The café's decks, the partner for the puzzle, all cards, and the avatar's looks.
class ClerkMenu : public MenuFor<ShowClerkMenu> {
 public:
  void Show(ShowClerkMenu what) override {
    did_select_ = std::move(what.did_select);
    const auto open = static_cast<size_t>(what.open.value_or(ClerkScreen::Card));
    if (open < Buttons_.size()) Buttons_[open]->SetEnabled(false);
  }

  HANDLER(OnScreen, ClerkScreen screen) {
    if (did_select_) return CloseThen([select = did_select_, screen] { select(screen); });
    LeaveFor(ShowClerks{screen});
  }
  HANDLER(OnAvatar) { LeaveFor(ShowDressingRoom{}); }

 private:
  FIELDS(std::vector<Ref<Button>>, Buttons_);    // by ClerkScreen
  std::function<void(ClerkScreen)> did_select_;  // replaces the screen; null outside the clerks' scene
};
COMPONENT(ClerkMenu)

}  // namespace game
