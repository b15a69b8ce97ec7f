#pragma once
// The staff screens, of which one is shown at a time.

#include <functional>
#include <vector>

#include "engine/draw/panel.h"
#include "state/names.h"

namespace game {

class ClerkViewManager;

// Base of each of these screens: one component on the root panel of its layout.
class ClerkViewManagedBase : public Component {
 public:
  // Shows the card that the screen is about, if it is about one; ends when there is all to see. No button
  // works meanwhile.
  virtual Routine Init(uint64_t card_id) { co_return; }
  // The player is about to leave, whichever way: saves what must not get lost.
  virtual Routine OnBackView() { co_return; }

  ClerkViewManager& Manager() const { return *manager_; }

 private:
  friend class ClerkViewManager;
  Ref<ClerkViewManager> manager_;
};

// A stack of screens. Whoever goes on comes back to the screen before, which is then made anew.
class ClerkViewManager : public Component {
 public:
  enum class Screen { CafeClerkSelect, PuzzleClerkSelect, ClerkList, Detail };

  // Shows the first screen, in front of everything but the menu. Who makes a stack ends its object; the
  // screen goes with it.
  static ClerkViewManager& Create(Screen first, Panel& menu);

  // Goes on to another screen once the present one has finished. A card's detail comes out of the dark.
  void CreateNewView(Screen view, uint64_t card_id = 0);
  // To the screen before, in the same way; from the first one to on_finish.
  void OnBackView();
  std::function<void()> on_finish;

  // The present screen saves what it has to: for who takes the player elsewhere.
  Routine FinishView();

  Screen View() const { return stack_.back().view; }
  // Another screen is shown.
  std::function<void()> did_show;
  // A screen wants the whole window for itself (false), or the menu back.
  std::function<void(bool)> did_show_menu;

 private:
  struct Transition {
    Screen view;
    uint64_t card_id;
  };

  Routine GoOn(Transition next);
  Routine GoBack();
  // Puts the last one of the stack on the screen.
  Routine ShowLast();

  std::vector<Transition> stack_;
  Ref<ClerkViewManagedBase> current_;
  Ref<Panel> menu_;
  RoutineHandle move_;
};

}  // namespace game
