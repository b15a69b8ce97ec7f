#pragma once
// What happens when the player turns to something else, and comes back.

#include "base/event.h"
#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// While the game is away, notices tell the player what has become of the café; none in quiet hours. On the
// way back the player's state is brought up to date, unless the moment is too good to disturb.
class LifeCycleManager : public Component {
 public:
  static LifeCycleManager& Inst();

  // Ids of the notices. Guests have one each, counted from theirs.
  enum PrimaryId {
    PuzzleStamina = 1,
    TrayService = 2,
    Cooking = 3,
    SpecialCustomer = 1000,
    VipCustomer = 2000
  };

  // A puzzle, or a gacha's show, runs: coming back sends nothing.
  bool is_playing_puzzle = false;
  bool is_playing_gacha_effect = false;
  // How many errands the game itself has sent the player on, out of the game and back: that isn't leaving.
  int errands = 0;
  // The player has left: a puzzle stops, a story opens its log.
  base::Event<> did_leave;
  // The player is back, and the state is up to date: the menu shows it.
  base::Event<> did_come_back;

  void OnFrame(float delta) override;
  void OnPause(bool paused) override;
  void OnQuit() override;

 private:
  Routine ComeBack();
};

}  // namespace game
