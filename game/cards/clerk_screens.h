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

// Base of each of these screens: one component on the root panel of its layout.
class ClerkScreenBase : public Component {
 public:
  // Fills the screen, and ends when there is all to see. No button works meanwhile.
  virtual Routine Show() { co_return; }
  // The player is about to leave, whichever way: saves what must not get lost.
  virtual Routine Finish() { co_return; }

 protected:
  ClerkScreens& Screens() const { return *screens_; }
  // The card that ClerkScreens::ShowCard was asked for; 0 on the other screens.
  wire::Id<wire::Card> card_id() const { return card_id_; }

 private:
  friend class ClerkScreens;
  Ref<ClerkScreens> screens_;
  wire::Id<wire::Card> card_id_;
};

// Fills a scene below its menu, and finds the way back: whoever goes on comes back to the screen before,
// which is then made anew. Windows with pages, which pop in over a scene, are the business of
// CafeDialogManager.
class ClerkScreens : public Component {
 public:
  // Begins with any screen but Detail, in front of everything but the menu. Destroying its object ends it.
  static ClerkScreens& Create(ClerkScreen first, Panel& menu);

  // Goes on to another screen, or to all about one of the player's cards, once the present screen has
  // finished. Does nothing while one screen gives way to another.
  void Show(ClerkScreen screen) { GoOn({screen, {}}); }
  void ShowCard(wire::Id<wire::Card> card) { GoOn({ClerkScreen::Detail, card}); }
  // To the screen before, in the same way.
  void GoBack();
  // The player went back from the first screen. The maker of these screens leads him on.
  std::function<void()> on_finish;

  // The present screen saves what must not get lost. Whoever takes the player elsewhere awaits it first.
  Routine Finish();

  ClerkScreen Current() const { return stack_.back().screen; }
  // Current() has become another one.
  std::function<void()> did_show;
  // Hides the menu, for a screen that wants the whole window for itself, and shows it again.
  std::function<void(bool is_shown)> show_menu;

 private:
  struct Place {
    ClerkScreen screen;
    wire::Id<wire::Card> card;
  };

  void GoOn(Place next);
  // Puts the last one of the stack on the screen.
  Routine ShowLast();

  std::vector<Place> stack_;
  Ref<ClerkScreenBase> current_;
  Ref<Panel> menu_;
  RoutineHandle move_;
};

}  // namespace game
