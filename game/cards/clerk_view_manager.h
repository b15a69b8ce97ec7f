#pragma once
// The staff screens, of which one is shown at a time.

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

class ClerkViewManager;

// Base of each of these screens: one component on the root panel of its layout.
class ClerkViewManagedBase : public Component {
 public:
  // Fills the screen; `card` is the one that it is about, if it is about one. Ends when there is all to see.
  // No button works meanwhile.
  virtual Routine Show(wire::Id<wire::Card> card) { co_return; }
  // The player is about to leave, whichever way: saves what must not get lost.
  virtual Routine Finish() { co_return; }

  ClerkViewManager& Manager() const { return *manager_; }

 private:
  friend class ClerkViewManager;
  Ref<ClerkViewManager> manager_;
};

// A stack of screens. Whoever goes on comes back to the screen before, which is then made anew.
class ClerkViewManager : public Component {
 public:
  // Shows the first screen, in front of everything but the menu. Who makes a stack ends its object; the
  // screen goes with it.
  static ClerkViewManager& Create(ClerkScreen first, Panel& menu);

  // Goes on to another screen once the present one has finished. A card's detail comes out of the dark.
  void Show(ClerkScreen screen, wire::Id<wire::Card> card = {});
  // To the screen before, in the same way; from the first one to on_finish.
  void GoBack();
  std::function<void()> on_finish;

  // The present screen saves what it has to: for who takes the player elsewhere.
  Routine Finish();

  ClerkScreen Current() const { return stack_.back().screen; }
  // Another screen is shown.
  std::function<void()> did_show;
  // A screen wants the whole window for itself (false), or the menu back.
  std::function<void(bool)> did_show_menu;

 private:
  struct Place {
    ClerkScreen screen;
    wire::Id<wire::Card> card;
  };

  Routine GoOn(Place next);
  Routine Return();
  // Puts the last one of the stack on the screen.
  Routine ShowLast();

  std::vector<Place> stack_;
  Ref<ClerkViewManagedBase> current_;
  Ref<Panel> menu_;
  RoutineHandle move_;
};

}  // namespace game
