#pragma once
// Leaving the game and coming back to it.

#include "base/event.h"
#include "engine/object/component.h"
#include "game/uikit/counting_lock.h"

namespace game {

// While the player looks elsewhere, or has quit, notifications tell about the café, except in quiet hours.
// When the player comes back to a minimised game, their state is updated, unless an Undisturbed exists.
class LifeCycle : public Component {
 public:
  // The ids of the notifications. Each customer has one of their own, counted up from these.
  enum PrimaryId {
    PuzzleStamina = 1,
    TrayService = 2,
    Cooking = 3,
    SpecialCustomer = 1000,
    VipCustomer = 2000
  };

  // The player has left: a puzzle pauses, a story opens its log.
  base::Event<> did_leave;
  // The player is back, and the state is up to date: the menu updates itself.
  base::Event<> did_come_back;

  // Another window has the keyboard, or this one has it again. The game goes on meanwhile.
  void SetFocus(bool has_focus);
  // Replaces the notifications by those for the café as it is now. None appears while this window has the
  // keyboard.
  void PrepareNotices();

  void OnFrame(float delta) override;
  void OnPause(bool paused) override;
  void OnQuit() override;

 private:
  Routine ComeBack();

  bool has_focus_ = false;
  double next_notices_ = 0;  // when to prepare them again, by RealTime
};

LifeCycle& TheLifeCycle();

// Coming back to the game sends no request while one of these exists: during a puzzle, the effect of a gacha
// or a change of the layout.
struct Undisturbed : Holder<Undisturbed> {};

// Leaving the game doesn't count as leaving while one of these exists: the game itself has sent the player
// elsewhere, for example to log in at a network.
struct Errand : Holder<Errand> {};

}  // namespace game
