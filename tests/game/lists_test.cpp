#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/scroll_load_view.h"
#include "game/uikit/lists/ui_scroll_pager.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

constexpr std::string_view kPages = R"(
<object>
  <panel name="List" clip="300,200">
    <scroll direction="horizontal"/>
    <UIScrollSplitPager Grid="#Pages" ScrollView="#this" NextPageThreshold="60"/>
    <grid name="Pages" cell="300,200"/>
  </panel>
</object>)";

class ListsTest : public KitTest {};

TEST_F(ListsTest, OnlyThePagesNearTheOneOnShowLive) {
  engine::AddLayout("Test/Pages", std::string(kPages));
  UIScrollSplitPager& pager = *engine::InstantiateAs<UIScrollSplitPager>("Test/Pages");
  Wait(1);
  std::vector<int> made;
  pager.Init(5, [&](int page) -> Object& {
    made.push_back(page);
    return Object::Make(std::to_string(page));
  });
  const auto live = [&] {
    std::string names;
    for (const auto& page : pager.object().Find("Pages")->children()) names += page->name();
    std::ranges::sort(names);
    return names;
  };
  EXPECT_EQ(live(), "012");
  const std::pair<int, std::string_view> steps[] = {{2, "012"}, {3, "123"}, {4, "234"},
                                                    {5, "234"}, {4, "234"}, {3, "123"}};
  for (const auto& [page, names] : steps) {
    pager.SetPage(page);
    EXPECT_EQ(live(), names) << page;
  }
  Wait(90);
  EXPECT_NEAR(pager.object().position().x, -600, 1);
  EXPECT_THAT(made, testing::ElementsAre(0, 1, 2, 3, 4, 1));
}

constexpr std::string_view kLeaves = R"(
<panel>
  <ScrollLoadView SwipeTarget="#Leaf" ScrollSignLeft="#Left" ScrollSignRight="#Right"/>
  <grid name="Leaf" cell="600,400"/>
  <sprite name="Left" at="-280,0"><ScrollableSignView/></sprite>
  <sprite name="Right" at="280,0"><ScrollableSignView/></sprite>
</panel>)";

TEST_F(ListsTest, AFlickTurnsThePageASlowDragSpringsBack) {
  using enum engine::Touch::Phase;
  engine::AddLayout("Test/Leaves", std::string(kLeaves));
  engine::AddLayout("Test/Leaf", "<object size=\"600,400\"><TouchEvent/></object>");
  ScrollLoadView& list = *engine::InstantiateAs<ScrollLoadView>("Test/Leaves");
  std::vector<int> made;
  list.Init(3, 1, 0, [&](int item, Grid& grid) {
    made.push_back(item);
    Instantiate("Test/Leaf", &grid.object());
  });

  // Over 300 units at 500 and at 700 units a second; the last leaf can't be pulled further.
  for (const auto& [speed, page] : {std::pair(500, 0), {700, 1}, {500, 1}, {700, 2}, {700, 2}, {-700, 1}}) {
    const float to = speed < 0 ? 150 : -150;
    Drag({-to, 0}, {to, 0}, 300 * 60 / std::abs(speed));
    Feel(Ended, {to, 0});
    Wait(40);
    EXPECT_EQ(list.IndexCurrent(), page) << speed;
    EXPECT_NEAR(list.object().Find("Leaf")->position().x, 0, 0.01) << speed;
  }
  // So does a tap on an arrow; beyond the last page there is none.
  for (const auto& [x, page] : {std::pair(280, 2), {280, 2}, {-280, 1}}) {
    Tap({static_cast<float>(x), 0});
    Wait(60);
    EXPECT_EQ(list.IndexCurrent(), page) << x;
  }
  EXPECT_THAT(made, testing::ElementsAre(0, 1, 2, 1, 2, 1));
}

}  // namespace
}  // namespace game
