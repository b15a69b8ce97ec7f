/*
 * Drives the world by hand, without an app, to check the order of component hooks, the placing of
 * children and the life of routines. StepFrame stands for one frame of 1/60 s. Teller notes its
 * hooks in the shared story, and Host offers routines that count, stop or destroy their owner.
 * Routines belong to a component and end with it, whereas an OutcomeOf runs to its end even when
 * its waiter is gone.
 */
#include "engine/object/object.h"

#include <gmock/gmock.h>

#include <functional>
#include <memory>
#include <string>
#include <vector>

#include "engine/object/clock.h"
#include "engine/object/world.h"
#include "engine/routine/called.h"

namespace engine {
namespace {

using testing::ElementsAre;

std::vector<std::string> story;

// The order matters: starts come before frames, so a new component gets OnStart before its first
// OnFrame, and the end of the frame comes last.
void StepFrame() {
  TheClock().StepBy(1 / 60.0);
  World& world = TheWorld();
  world.RunStarts();
  world.RunFrame(TheClock().Delta());
  world.RunRoutines();
  world.RunAfterFrame(TheClock().Delta());
  world.RunEndOfFrame();
}

class Teller : public Component {
 public:
  void OnCreate() override { Tell("create"); }
  void OnStart() override { Tell("start"); }
  void OnFrame(float) override { Tell("frame"); }
  void OnEnable() override { Tell("enable"); }
  void OnDisable() override { Tell("disable"); }
  void OnDestroy() override { Tell("destroy"); }

 private:
  void Tell(const char* what) { story.push_back(object().name() + " " + what); }
};

class ObjectTest : public testing::Test {
 protected:
  void SetUp() override { story.clear(); }
  // Ends what a test left behind, so that the shared world is empty for the next one.
  void TearDown() override {
    TheWorld().EndAll();
    EXPECT_EQ(TheWorld().ObjectCount(), 0u);
  }
};

TEST_F(ObjectTest, CallsTheHooksInOrder) {
  Object& parent = Object::Make("parent");
  Object& child = Object::Make("child", &parent);
  parent.Add<Teller>();
  // Inactive before the component is added, so the child gets OnCreate but neither OnEnable nor
  // OnStart until it is shown.
  child.SetActive(false);
  const Ref<Teller> teller = child.Add<Teller>();
  StepFrame();
  EXPECT_THAT(story,
              ElementsAre("parent create", "parent enable", "child create", "parent start", "parent frame"));
  story.clear();
  child.SetActive(true);
  StepFrame();
  EXPECT_THAT(story, ElementsAre("child enable", "child start", "parent frame", "child frame"));
  story.clear();
  // Takes effect only at the end of the next frame, which both objects still live through. All are
  // disabled before the first is destroyed.
  parent.Destroy();
  EXPECT_TRUE(teller);
  StepFrame();
  EXPECT_FALSE(teller);
  EXPECT_THAT(story, ElementsAre("parent frame", "child frame", "parent disable", "child disable",
                                 "parent destroy", "child destroy"));
}

TEST_F(ObjectTest, PlacesChildrenOfTurnedAndMirroredObjects) {
  Object& parent = Object::Make("parent");
  parent.SetPosition({100, 0});
  parent.SetTurn({0, 180, 90});
  Object& child = Object::Make("child", &parent);
  child.SetPosition({10, 5});
  // The turn about z takes (10,5) to (-5,10), and the half turn about y mirrors x to 5, which
  // gives (105,10) with the parent's 100.
  EXPECT_NEAR(child.WorldPosition().x, 105, 1e-3);
  EXPECT_NEAR(child.WorldPosition().y, 10, 1e-3);
  child.SetWorldPosition({0, 0});
  EXPECT_NEAR(child.WorldPosition().x, 0, 1e-3);
  EXPECT_NEAR(child.WorldPosition().y, 0, 1e-3);
}

class Host : public Component {
 public:
  Routine Count() {
    for (;;) {
      ++count;
      co_await NextFrame();
    }
  }
  Routine CountDrawn() {
    for (;;) {
      co_await EndOfFrame();
      ++count;
    }
  }
  Routine StopMyself() {
    StopRoutines();
    ++count;  // runs to its next wait
    co_await NextFrame();
    count = 100;
  }
  Routine DestroyMyself() {
    co_await NextFrame();
    object().DestroyNow();
    co_await NextFrame();
    ADD_FAILURE();
  }
  // Holds a copy of the pointer in its own state, so the use count shows whether finished routines
  // were freed.
  Routine Outer(std::shared_ptr<int> held) {
    co_await Seconds(0.1f);
    co_await Inner(held);
    ++*held;
  }
  Routine Inner(std::shared_ptr<int> held) {
    co_await NextFrame();
    ++*held;
  }
  int count = 0;
};

TEST_F(ObjectTest, RestartedRoutinesRunOnceAFrame) {
  Host& host = Object::Make("object").Add<Host>();
  for (int times = 0; times < 3; ++times) {
    host.StopRoutines();
    host.Start(host.CountDrawn());
  }
  StepFrame();
  EXPECT_EQ(host.count, 1);
}

TEST_F(ObjectTest, RoutinesRunOnceAFrameAndEndWithTheirComponent) {
  Object& object = Object::Make("object");
  Host& host = object.Add<Host>();
  host.Start(host.Count());
  // Start runs a routine up to its first wait at once, hence 1 before any frame.
  EXPECT_EQ(host.count, 1);
  StepFrame();
  StepFrame();
  EXPECT_EQ(host.count, 3);
  host.Start(host.StopMyself());
  // StopMyself ends Count too, adds 1 on the way to its wait and is never resumed, so neither
  // changes count again.
  EXPECT_EQ(host.count, 4);
  StepFrame();
  EXPECT_EQ(host.count, 4);

  const auto held = std::make_shared<int>(0);
  RoutineHandle outer = host.Start(host.Outer(held));
  // 0.1 s takes about 6 frames and the inner wait one more, so 8 are enough for both additions.
  for (int i = 0; i < 8; ++i) StepFrame();
  EXPECT_EQ(*held, 2);
  EXPECT_FALSE(outer.IsRunning());
  EXPECT_EQ(held.use_count(), 1);

  host.Start([held]() -> Routine {
    co_await Until([held] { return *held == 3; });
    ADD_FAILURE();
  });
  // Hiding the object ends its routines for good. The condition comes true and the object is shown
  // again, yet the routine must not go on.
  object.SetActive(false);
  *held = 3;
  object.SetActive(true);
  StepFrame();
  EXPECT_EQ(held.use_count(), 1);

  host.Start(host.DestroyMyself());
  // The first frame destroys the host, and the second would resume the routine if it were still
  // alive.
  StepFrame();
  StepFrame();
}

TEST_F(ObjectTest, RoutinesAwaitCallbacks) {
  Host& host = Object::Make("object").Add<Host>();
  std::function<void(std::string, int)> say;
  std::string heard;
  host.Start([&]() -> Routine {
    co_await Called([](auto call) { call(); });  // calls back immediately
    heard = co_await Called<std::string>([&](auto call) { say = call; });
  });
  StepFrame();
  EXPECT_EQ(heard, "");
  say("first", 1);
  // Only the first call counts. The extra int is dropped, as Called<std::string> asks for the text
  // alone.
  say("second", 2);
  StepFrame();
  EXPECT_EQ(heard, "first");
}

TEST_F(ObjectTest, OutcomesFinishEvenIfNobodyWaits) {
  std::function<void(int)> pay;
  int purse = 0, heard = 0;
  // Named and kept for the whole test, because a lambda's coroutine reaches its captures through
  // the lambda itself.
  const auto sell = [&]() -> OutcomeOf<int> {
    const int coins = co_await Called<int>([&](auto paid) { pay = paid; });
    purse += coins;
    co_return coins;
  };
  const auto sell_dearly = [&]() -> OutcomeOf<int> { co_return 10 * co_await sell(); };
  const auto wait = [&]() -> Routine { heard += co_await sell_dearly(); };

  Object& window = Object::Make("window");
  window.Add<Host>().Start(wait());
  pay(3);
  StepFrame();
  EXPECT_EQ(purse, 3);
  EXPECT_EQ(heard, 30);

  const RoutineHandle second = window.Add<Host>().Start(wait());
  // Dropping the last copy of the callback ends the waiting routine, which would otherwise wait
  // forever.
  pay = nullptr;  // nobody can call back any more
  StepFrame();
  EXPECT_FALSE(second.IsRunning());

  const auto ask_nobody = []() -> OutcomeOf<int> { co_return co_await Called<int>([](auto) {}); };
  const RoutineHandle third = window.Add<Host>().Start([&]() -> Routine { co_await ask_nobody(); });
  StepFrame();
  EXPECT_FALSE(third.IsRunning());

  window.Add<Host>().Start(wait());
  window.DestroyNow();
  // The sale still completes, 3 + 4 = 7, but the routine that would add to heard ended with the
  // window.
  pay(4);
  StepFrame();
  EXPECT_EQ(purse, 7);
  EXPECT_EQ(heard, 30);
}

}  // namespace
}  // namespace engine
