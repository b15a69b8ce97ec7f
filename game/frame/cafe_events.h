#pragma once
// A queue for events in the café that need the player's full attention.

#include <deque>
#include <functional>
#include <memory>

#include "engine/object/component.h"
#include "engine/routine/called.h"
#include "game/uikit/counting_lock.h"

namespace game {

// A customer has arrived, the café has reached a level, a story can be read: each opens a screen of its own.
// They are queued here and run one after the other, in the order in which they came, only in the player's own
// café and only while no window is open and no CafeEventsHeld exists.
//
//   const auto turn = co_await TheCafeEvents().Turn();
//   co_await Closed(Open(ShowNewLevel{level}));
class CafeEvents : public Component {
 public:
  // Waits for the caller's turn, which lasts as long as the returned object. A caller that ends with its
  // scene loses its place.
  using CafeTurn = std::shared_ptr<void>;
  OutcomeOf<CafeTurn> Turn();
  // For events that must not get lost: `event` keeps its place when the scene changes, so it must not use
  // anything of the current scene. Once it is running, a change of scenes ends it.
  void Queue(std::function<Routine()> event);

  // Whether an event is running or waiting.
  bool HasEvents() const { return running_ != 0 || !waiting_.empty(); }
  // Whether an event runs with a story or a window on the screen. Customers then shouldn't queue another one.
  bool IsBusy() const;

  // The scene ends: drops the running event, and the callers of Turn that still wait.
  void EndWithScene();
  // Drops everything, before another player logs in.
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
};

// Outlives all scenes.
CafeEvents& TheCafeEvents();

// No event starts while one of these exists: during a story, the layout edit, or the arrival in the café.
struct CafeEventsHeld : Holder<CafeEventsHeld> {};

}  // namespace game
