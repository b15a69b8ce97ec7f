#pragma once
// The staff's screens, of which one is shown at a time.

#include <functional>
#include <vector>

#include "engine/draw/panel.h"
#include "game/cards/screens.h"
#include "game/names.h"
#include "wire/id.h"

namespace wire {
struct Card;
}

namespace game {

class ClerkScreens;

// The base of these screens: a component on the root panel of each layout.
class ClerkScreenBase : public Component {
 public:
  // Fills the screen, and ends when it is complete. The buttons are disabled meanwhile.
  virtual Routine Show() { co_return; }
  // Saves changes. Called before the player leaves the screen in any way.
  virtual Routine Finish() { co_return; }

 protected:
  ClerkScreens& Screens() const { return *screens_; }
  // The card that was passed to ClerkScreens::ShowCard; 0 on the other screens.
  wire::Id<wire::Card> card_id() const { return card_id_; }

 private:
  friend class ClerkScreens;
  Ref<ClerkScreens> screens_;
  wire::Id<wire::Card> card_id_;
};

// Shows one screen at a time below a scene's menu, and keeps the way back to the previous ones, which are
// then created again. For windows with pages, which pop in over a scene, use CafeWindow.
class ClerkScreens : public Component {
 public:
  // Opens any screen but Card, in front of everything but the menu. Destroy its object to close it.
  static ClerkScreens& Create(ClerkScreen first, Panel& menu);

  // Open another screen, or the details of one of the player's cards, once the current screen has saved its
  // changes. Do nothing during a change of screens.
  void Show(ClerkScreen screen) { GoOn({screen, {}}); }
  void ShowCard(wire::Id<wire::Card> card) { GoOn({ClerkScreen::Card, card}); }
  // Returns to the previous screen, in the same way.
  void GoBack();
  // Called when the player goes back from the first screen. The caller of Create decides what comes next.
  std::function<void()> on_finish;

  // Saves the changes of the current screen. Await it before leaving the scene.
  Routine Finish();

  ClerkScreen Current() const { return stack_.back().screen; }
  // Called when Current() has changed.
  std::function<void()> did_show;
  // Hides the menu, for a screen that needs the whole window, and shows it again.
  std::function<void(bool is_shown)> show_menu;

 private:
  struct Place {
    ClerkScreen screen;
    wire::Id<wire::Card> card;
  };

  void GoOn(Place next);
  // Shows the last screen of the stack.
  Routine ShowLast();

  std::vector<Place> stack_;
  Ref<ClerkScreenBase> current_;
  Ref<Panel> menu_;
  RoutineHandle move_;
};

}  // namespace game
