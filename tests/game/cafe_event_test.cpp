/*
 * Checks the order in which events in the café get their turn and what holds them back. A caller
 * waits in a routine of its own until `events.Turn()` hands it a turn; the fixture keeps that turn
 * in `turn`, and the next caller can go on only after `End()` has let go of it. `begun` records
 * the names in the order in which the turns came.
 */
#include <gmock/gmock.h>

#include <string>
#include <vector>

#include "engine/app/app.h"
#include "engine/object/world.h"
#include "engine/ui/touch_area.h"
#include "game/cafe/screens.h"
#include "game/frame/cafe_events.h"
#include "game/uikit/windows/ok_window.h"
#include "state/friends/visited_cafe.h"
#include "state/player/player.h"
#include "tests/game/stand_in_layout.h"

namespace game {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class CafeEventTest : public testing::Test {
 protected:
  CafeEventTest() { OpenFirst(ShowCafe{}); }
  // Ends the world while the members still exist, because the waiting routines write to `turn` and
  // `begun`.
  ~CafeEventTest() override { TheWorld().EndAll(); }

  // Waits for the turn, records it, and keeps it until end().
  void WaitForTurn(const std::string& name) {
    Object::Make(name).Add<TouchArea>().Start([this, name]() -> Routine {
      // Moved into the member, the turn outlasts this routine; a local variable would give it back
      // as soon as the routine ended.
      turn = co_await events.Turn();
      begun.push_back(name);
    });
  }
  void End() { turn = nullptr; }
  void Wait(int frames = 3) {
    for (int i = 0; i < frames; ++i) app.Step();
  }

  App app{{.offscreen = true}};
  StandInLayout cafe{"scenes/Cafe", "<scene><object/></scene>"};
  CafeEvents& events = TheCafeEvents();
  std::vector<std::string> begun;
  CafeEvents::CafeTurn turn;
};

TEST_F(CafeEventTest, RunOneAfterTheOther) {
  for (const char* name : {"customer", "level", "story"}) WaitForTurn(name);
  Wait();
  EXPECT_THAT(begun, ElementsAre("customer"));
  End();
  Wait();
  EXPECT_THAT(begun, ElementsAre("customer", "level"));
  End();
  Wait();
  EXPECT_THAT(begun, ElementsAre("customer", "level", "story"));
}

TEST_F(CafeEventTest, WaitForStoriesAndWindowsToEnd) {
  const auto nothing_begins = [&] {
    Wait();
    return begun.empty();
  };
  WaitForTurn("customer");
  {
    // Holders can overlap: the inner one ends first, and the events must stay held until this one
    // is gone too.
    const CafeEventsHeld edit;
    { const CafeEventsHeld story; }
    EXPECT_TRUE(nothing_begins()) << "the layout edit still holds the events";
  }
  state::ThePlayer().visit->cafe_type = state::CafeType::Friend;
  EXPECT_TRUE(nothing_begins());
  state::ThePlayer().visit->cafe_type = state::CafeType::Home;
  OkWindow& message = OkWindow::Open("いらっしゃい");
  EXPECT_TRUE(nothing_begins());
  message.OnYes();
  // Longer than the usual wait, to give the answered window time to close.
  Wait(20);
  EXPECT_THAT(begun, ElementsAre("customer"));
}

TEST_F(CafeEventTest, AChangeOfScenesDropsWaitingCallersButKeepsQueuedEvents) {
  bool is_over = false;
  // Starts at once and is cut off in the middle of its wait. The 100 frames further down would be
  // enough for the second to pass, so `is_over` shows that the routine was really stopped.
  events.Queue([&]() -> Routine {
    begun.push_back("running");
    co_await Seconds(1);
    is_over = true;
  });
  Wait();
  WaitForTurn("customer");
  events.Queue([&]() -> Routine {
    begun.push_back("level");
    co_return;
  });
  events.EndWithScene();
  Wait(100);
  EXPECT_THAT(begun, ElementsAre("running", "level"));
  EXPECT_FALSE(is_over);
}

TEST_F(CafeEventTest, ADestroyedCallerLosesItsPlace) {
  Object& gone = Object::Make("gone");
  gone.Add<TouchArea>().Start([this]() -> Routine {
    const auto turn = co_await events.Turn();
    ADD_FAILURE();
  });
  // Destroyed before its turn is used. If its place in the line remained, the customer after it
  // would never begin.
  gone.DestroyNow();
  WaitForTurn("customer");
  Wait();
  EXPECT_THAT(begun, ElementsAre("customer"));
}

}  // namespace
}  // namespace game
