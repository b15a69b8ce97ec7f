/*
 * Checks which area a touch reaches, when it counts as a click, and how a Scroll moves under a
 * finger. Area makes areas that write their events to story; the fingers feed the input and run
 * frames, and the tests then compare story. The scroll tests build on the same fixture, so a row's
 * press and release land in the same story.
 */
#include "engine/ui/touches.h"

#include <string>
#include <vector>

#include "engine/draw/panel.h"
#include "engine/ui/button.h"
#include "engine/ui/scroll.h"
#include "tests/engine/touching.h"

namespace engine {
namespace {

using testing::ElementsAre;
using enum Touch::Phase;

class TouchesTest : public TouchingTest {
 protected:
  void TearDown() override {
    // The filter sits in an object that the tests share, so one left behind would go on blocking
    // touches in later tests.
    TheTouches().MayReach = {};
    TouchingTest::TearDown();
  }

  // An area that records its events.
  TouchArea& Area(std::string name, Object* parent, Vec2 at, Vec2 size) {
    Object& object = Object::Make(name, parent);
    object.SetPosition(at);
    auto& area = object.Add<TouchArea>();
    area.SetSize(size);
    // name is copied into each listener, as the listeners are called long after Area has returned.
    const auto tell = [this, name](const char* what) {
      return [this, name, what] { story.push_back(name + " " + what); };
    };
    area.press.Add(tell("press"));
    area.release.Add(tell("release"));
    area.click.Add(tell("click"));
    return area;
  }

  std::vector<std::string> story;
};

TEST_F(TouchesTest, FindsTurnedAndMirroredAreas) {
  Object& mirror = Object::Make("mirror");
  mirror.SetPosition({100, 0});
  mirror.SetScale({-1, 2, 1});
  TouchArea& area = Area("a", &mirror, {50, 0}, {100, 20});
  area.object().SetTurn({0, 0, 45});
  app->Step();
  // The tap at (20, 60) is (80, 30) inside the mirror, so (30, 30) from the area's middle: 42
  // along its turned length, which reaches 50.
  Tap({50 - 30, 60});  // the upper end, which is now on the left and twice as high
  EXPECT_THAT(story, ElementsAre("a press", "a release", "a click"));
  story.clear();
  Tap({50 + 30, 60});
  // In the mirror this is (30, 15) from the middle, about 10.6 off the turned axis, just outside
  // the half height of 10.
  Tap({50 - 30, 30});
  EXPECT_THAT(story, ElementsAre());

  mirror.SetTurn({0, 180, 0});  // seen from behind: mirrored back
  app->Step();
  Tap({150 + 30, 60});
  EXPECT_EQ(story.size(), 3);
  story.clear();
  mirror.SetScale({0, 0, 1});
  app->Step();
  Tap({100, 0});
  EXPECT_THAT(story, ElementsAre());
}

TEST_F(TouchesTest, ReachesTheFrontmostArea) {
  const auto touched = [&] {
    story.clear();
    Tap({});
    return story.empty() ? "" : story[0].substr(0, story[0].find(' '));
  };
  TouchArea& first = Area("first", nullptr, {}, {90, 90});
  TouchArea& second = Area("second", nullptr, {}, {90, 90});
  app->Step();
  EXPECT_EQ(touched(), "second");
  first.SetDepth(1);
  app->Step();
  EXPECT_EQ(touched(), "first");
  // A nearer z wins over the greater depth of first.
  second.object().SetPosition({0, 0, -5});
  EXPECT_EQ(touched(), "second");
  Panel& panel = Object::Make("panel").Add<Panel>();
  TouchArea& inner = Area("inner", &panel.object(), {}, {90, 90});
  app->Step();
  // The panel puts inner in front, even though second has the nearer z.
  EXPECT_EQ(touched(), "inner");
  inner.SetEnabled(false);
  EXPECT_EQ(touched(), "second");
  inner.SetEnabled(true);
  panel.SetClip(Rect{5, 5, 50, 50});
  app->Step();
  EXPECT_EQ(touched(), "second");
}

TEST_F(TouchesTest, ADragOrALateReleaseIsNoClick) {
  Area("a", nullptr, {}, {90, 90});
  Area("b", nullptr, {200, 0}, {90, 90});
  app->Step();
  Feel(Began, {});
  for (int i = 0; i < 70; ++i) app->Step();
  Feel(Ended, {});  // held for more than a second
  EXPECT_THAT(story, ElementsAre("a press", "a release"));

  story.clear();
  Drag({}, {200, 0});
  Feel(Ended, {200, 0});  // released somewhere else
  EXPECT_THAT(story, ElementsAre("a press", "a release"));

  story.clear();
  Feel(Began, {}, 1);
  Feel(Began, {200, 0}, 2);
  Feel(Ended, {}, 1);
  Feel(Cancelled, {200, 0}, 2);
  // Each finger keeps its own press, and a cancelled one ends with a release but no click.
  EXPECT_THAT(story, ElementsAre("a press", "b press", "a release", "a click", "b release"));

  story.clear();
  TheTouches().MayReach = [](Touches::Deed, Vec2 pixel) { return View::OfScreen().ToWorld(pixel).x > 100; };
  Tap({});
  Feel(Began, {200, 0});
  Feel(Moved, {});
  Feel(Ended, {});  // a touch that has begun may end anywhere
  EXPECT_THAT(story, ElementsAre("b press", "b release"));
}

class ScrollTest : public TouchesTest {
 protected:
  // Twenty rows of 50 units in a window of 300, the first one 10 below its edge.
  void SetUp() override {
    Object& list = Object::Make("list");
    list.Add<Panel>().SetClip(Rect{-100, -150, 200, 300});
    for (int i = 0; i < 20; ++i) {
      Object& row = Object::Make("row", &list);
      // The middles run from 115 down to -835, so the last row ends at -860.
      row.SetPosition({0, 115.f - 50 * static_cast<float>(i)});
      Box(&row, kRed, {180, 50});
      Area("row", &row, {}, {180, 40});
    }
    scroll = &list.Add<Scroll>();
    scroll->OnLayout();
    app->Step();
  }
  float Place() const { return scroll->object().position().y; }

  Scroll* scroll = nullptr;
};

TEST_F(ScrollTest, FollowsTheFingerGlidesAndKeepsItsEnds) {
  int ends = 0;
  scroll->end.Add([&] { ++ends; });
  Drag({0, -50}, {0, 50});
  EXPECT_NEAR(Place(), 100, 0.1f);
  // The row lets go while the finger is still down, so lifting it later makes no click.
  EXPECT_THAT(story, ElementsAre("row press", "row release"));
  EXPECT_EQ(scroll->Window().y + Place(), -150);  // the window doesn't move
  Feel(Ended, {0, 50});
  EXPECT_EQ(ends, 1);
  Wait(30);
  EXPECT_GT(Place(), 150);  // it glides on
  Wait(300);

  for (int i = 0; i < 5; ++i) {
    Drag({0, -100}, {0, 100}, 4);
    Feel(Ended, {0, 100});
  }
  Wait(300);
  // Twenty rows take 1000, the gaps at both ends 20, and the window shows 300, which leaves 720 to
  // scroll.
  EXPECT_NEAR(Place(), 1000 + 20 - 300, 0.01f);  // the last row ends 10 above the edge
  EXPECT_EQ(scroll->Value(), 1);
  scroll->Reset();
  EXPECT_EQ(Place(), 0);
  EXPECT_EQ(scroll->Value(), 0);
  EXPECT_NEAR(scroll->VisibleShare(), 300 / 1020.f, 0.001f);
}

TEST_F(ScrollTest, StretchesBeyondItsEndAndComesBack) {
  Drag({0, 100}, {0, -100});
  // The finger went 200 beyond the end, but the list follows only part of the way.
  EXPECT_LT(Place(), -30);
  EXPECT_GT(Place(), -150);
  Feel(Ended, {0, -100});
  Wait(120);
  EXPECT_NEAR(Place(), 0, 0.01f);
}

TEST_F(ScrollTest, AListenerCanHandleTheEndOfADrag) {
  // The spring starts while the drag is ending and must not be overridden by the glide.
  scroll->end.Set([this] { scroll->SpringTo({0, 250}); });
  Drag({0, -50}, {0, 50});
  Feel(Ended, {0, 50});
  Wait(120);
  EXPECT_NEAR(Place(), 250, 0.01f);
}

}  // namespace
}  // namespace engine
