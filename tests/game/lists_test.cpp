#include <gmock/gmock.h>

#include "engine/app/app.h"
#include "engine/ui/layouts.h"
#include "game/uikit/ui_scroll_pager.h"

namespace game {
namespace {

constexpr std::string_view kPages = R"(
<object>
  <panel name="List" clip="300,200">
    <scroll direction="horizontal"/>
    <UIScrollSplitPager grid="#Pages" scrollView="#this" nextPageThreshold="60"/>
    <grid name="Pages" cell="300,200"/>
  </panel>
</object>)";

TEST(Lists, OnlyThePagesNearTheOneOnShowLive) {
  engine::App app({.offscreen = true});
  engine::AddLayout("Test/Pages", std::string(kPages));
  UIScrollSplitPager& pager = *engine::InstantiateAs<UIScrollSplitPager>("Test/Pages");
  app.Step();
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
  for (int i = 0; i < 90; ++i) app.Step();
  EXPECT_NEAR(pager.object().position().x, -600, 1);
  EXPECT_THAT(made, testing::ElementsAre(0, 1, 2, 3, 4, 1));
}

}  // namespace
}  // namespace game
