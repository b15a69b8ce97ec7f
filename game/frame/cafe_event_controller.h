#pragma once
// What wants the player's whole attention in the café, one after the other.

#include <deque>
#include <functional>

#include "engine/object/component.h"
#include "engine/routine/called.h"
#include "game/names.h"

namespace game {

// A guest has arrived, the café has reached a level, a story waits to be read: each would open a screen of
// its own. Here they queue. The next one begins when the last is over, in the order in which they came, and
// only in the player's own café while neither a story nor a window is on the screen.
//
//   const auto turn = co_await CafeEventController::Inst().Turn();
//   co_await Closed(Open(ShowNewLevel{level}));
class CafeEventController : public Component {
 public:
  // Lives through all scenes.
  static CafeEventController& Inst();

  // Goes on when it is the caller's turn, which lasts as long as what it gives back. A caller that ends with
  // its scene is forgotten.
  using CafeTurn = std::shared_ptr<void>;
  OutcomeOf<CafeTurn> Turn();
  // For what must not be forgotten: `event` runs when its turn comes, be it after other scenes. So it may not
  // need anything of the present one. Only once it has begun a change of scenes ends it.
  void Queue(std::function<Routine()> event);

  // One has the player's attention, or will soon.
  bool HasEvents() const { return running_ != 0 || !waiting_.empty(); }
  // Something is going on with a story or a window over it: guests who would queue another had better wait.
  bool IsBusy() const;

  // Nothing begins from the first call to the second. A flag, not a count: the last call wins.
  void Lock() { is_locked_ = true; }
  void Unlock() { is_locked_ = false; }
  // A story begins or ends.
  void SetActiveAdventure(bool is_active) { is_story_ = is_active; }

  // The scene goes, and with it the event that runs, the lock and who has waited there for a turn.
  void EndWithScene();
  // The player goes: nothing is left.
  void Clear();

  void OnFrame(float delta) override;

 private:
  struct Waiting {
    std::function<void(CafeTurn)> begin;
    bool ends_with_scene;
  };

  std::deque<Waiting> waiting_;
  int begun_ = 0;    // how many so far
  int running_ = 0;  // which of them; 0: none
  bool is_locked_ = false, is_story_ = false;
};

}  // namespace game
