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
class CafeEventController : public Component {
 public:
  // Shows itself, and calls `did_end` when the next one may come. Further calls do nothing.
  using CafeEvent = std::function<void(std::function<void()> did_end)>;

  // Lives through all scenes.
  static CafeEventController& Inst();

  // With `remove_ok` a change of scenes drops it if it hasn't begun. Others wait for the next time in the
  // café, so they must not need anything of the present scene.
  void AddEvent(CafeEvent event, bool remove_ok);
  // A removable one as a routine: it waits for its turn, which is over when that goes.
  //   const CafeTurn turn = co_await CafeEventController::Inst().Turn();
  using CafeTurn = std::shared_ptr<void>;
  WaitForCall<CafeTurn> Turn();

  // One has the player's attention, or will soon.
  bool HasEvents() const { return running_ != 0 || !waiting_.empty(); }
  // Something is going on with a story or a window over it: guests who would queue another had better wait.
  bool IsBusy() const;

  // Nothing begins from the first call to the second. A flag, not a count: the last call wins.
  void Lock() { is_locked_ = true; }
  void Unlock() { is_locked_ = false; }
  // A story begins or ends.
  void SetActiveAdventure(bool is_active) { is_story_ = is_active; }

  // The scene goes, and with it the event that runs, the lock and what may be dropped.
  void RemoveEvent();
  // The player goes: nothing is left.
  void Clear();

  void OnFrame(float delta) override;

 private:
  struct Waiting {
    CafeEvent event;
    bool remove_ok;
  };

  std::deque<Waiting> waiting_;
  int begun_ = 0;    // how many so far
  int running_ = 0;  // which of them; 0: none
  bool is_locked_ = false, is_story_ = false;
};

}  // namespace game
