/*
 * Tests two ways of turning pages. A Pager slides along a grid and makes its pages through a
 * callback when they come near, while a SwipeView has a single leaf that slides away and returns
 * with another page number. Both are built from the small layouts given here as text, which must
 * be added under a name before they can be instantiated. Turns are animated, so positions are
 * checked after some frames.
 */
#include <algorithm>
#include <cmath>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/pager.h"
#include "game/uikit/lists/swipe_view.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

// A cell is as large as the clipped area, so one page is visible at a time and page n is reached
// at x = -300 * n.
constexpr std::string_view kPages = R"(
<object>
  <panel name="List" clip="300,200">
    <scroll direction="horizontal"/>
    <Pager Grid="#Pages"/>
    <grid name="Pages" cell="300,200"/>
  </panel>
</object>)";

class ListsTest : public KitTest {};

TEST_F(ListsTest, OnlyPagesNearTheVisibleOneExist) {
  engine::AddLayout("Test/Pages", std::string(kPages));
  Pager& pager = *engine::InstantiateAs<Pager>("Test/Pages");
  Wait(1);
  std::vector<int> made;
  pager.Show(5, [&](int page) -> Object& {
    made.push_back(page);
    return Object::Make(std::to_string(page));
  });
  // The names are sorted because a page made on the way back, such as 1 after 2 and 3, needn't
  // come first among the children.
  const auto live = [&] {
    std::string names;
    for (const auto& page : pager.object().Find("Pages")->children()) names += page->name();
    std::ranges::sort(names);
    return names;
  };
  EXPECT_EQ(live(), "012");
  // The visible page and its neighbours exist, but there are three pages even at the ends: page 4
  // keeps 2 and 3.
  const std::pair<int, std::string_view> steps[] = {{1, "012"}, {2, "123"}, {3, "234"},
                                                    {4, "234"}, {3, "234"}, {2, "123"}};
  for (const auto& [page, names] : steps) {
    pager.TurnTo(page);
    EXPECT_EQ(live(), names) << page;
  }
  Wait(90);
  EXPECT_NEAR(pager.object().position().x, -600, 1);
  // Page 3 comes with the turn to 2 and page 4 with the turn to 3, which drops page 1. Going back
  // to 2 makes page 1 a second time, while pages 2 to 4 are kept.
  EXPECT_THAT(made, testing::ElementsAre(0, 1, 2, 3, 4, 1));
}

constexpr std::string_view kLeaves = R"(
<panel>
  <SwipeView Target="#Leaf" Number="#this"/>
  <PageNumber Back="#Left" Next="#Right"/>
  <object name="Leaf" size="600,400"><touch/></object>
  <sprite name="Left" at="-280,0" picture="white" size="50,50"><MoreSign/><button click="OnBack"/></sprite>
  <sprite name="Right" at="280,0" picture="white" size="50,50"><MoreSign/><button click="OnNext"/></sprite>
</panel>)";

TEST_F(ListsTest, AFlickTurnsThePageASlowDragSpringsBack) {
  using enum engine::Touch::Phase;
  engine::AddLayout("Test/Leaves", std::string(kLeaves));
  SwipeView& list = *engine::InstantiateAs<SwipeView>("Test/Leaves");
  std::vector<int> shown;
  list.when_turned = [&]() -> Routine {
    shown.push_back(list.page());
    co_return;
  };
  list.Init(3, 0);

  // Swipes of 300 units at 500 and 700 units per second; there is nothing beyond the last page.
  for (const auto& [speed, page] : {std::pair(500, 0), {700, 1}, {500, 1}, {700, 2}, {700, 2}, {-700, 1}}) {
    const float to = speed < 0 ? 150 : -150;
    // The speed is set by the number of frames for 300 units at 60 frames a second: 36 frames for
    // 500, 25 for 700. A negative speed swipes to the right, towards the page before.
    Drag({-to, 0}, {to, 0}, 300 * 60 / std::abs(speed));
    // The finger is still down after the drag; whether the page turns is decided when it lifts.
    Feel(Ended, {to, 0});
    Wait(40);
    EXPECT_EQ(list.page(), page) << speed;
    EXPECT_NEAR(list.object().Find("Leaf")->position().x, 0, 0.01) << speed;
  }
  // Taps on the arrows; the last page has no next one.
  for (const auto& [x, page] : {std::pair(280, 2), {280, 2}, {-280, 1}}) {
    Tap({static_cast<float>(x), 0});
    Wait(60);
    EXPECT_EQ(list.page(), page) << x;
  }
  // While the second page slides away, the player chooses the first one in a list beside it.
  Tap({-280, 0});
  list.SetPage(0);
  Wait(60);
  // The swipes give 1, 2, 1 and the arrows 2, 1; turns that lead nowhere aren't reported. The last
  // tap and SetPage both aim at page 0, which is reported once.
  EXPECT_THAT(shown, testing::ElementsAre(1, 2, 1, 2, 1, 0));
}

}  // namespace
}  // namespace game
