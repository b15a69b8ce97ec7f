/*
 * Opens two pages in one window and goes back twice, checking that the earlier page returns with
 * its own number and that the window then ends. Both layouts use the same page type, which keeps
 * the number last shown in a static field, so the test can read it without finding the page
 * itself.
 */
#include "game/uikit/windows/cafe_window.h"

#include <gtest/gtest.h>

#include "engine/app/app.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "tests/game/stand_in_layout.h"

namespace game {
namespace {

// A page that shows the number it was opened with.
struct ShowNumber {
  PageLayout kLayout;
  int number;
};
class TestPage : public PageFor<ShowNumber> {
 public:
  Routine Show(ShowNumber what) override {
    shown = what.number;
    co_return;
  }
  static inline int shown = 0;
};
COMPONENT(TestPage)

TEST(CafeWindowTest, BackShowsThePreviousPageThenClosesTheWindow) {
  App app({.offscreen = true});
  const StandInLayout list("Test/List", "<panel><TestPage/></panel>");
  const StandInLayout detail("Test/Detail", "<panel><TestPage/></panel>");
  const auto wait = [&] {
    for (int frame = 0; frame < 30; ++frame) app.Step();
  };

  bool has_left = false;
  const Ref<CafeWindow> window = Open(ShowNumber{{"Test/List"}, 3});
  window->did_go_back = [&] { has_left = true; };
  window->Show(ShowNumber{{"Test/Detail"}, 7});
  wait();
  EXPECT_EQ(TestPage::shown, 7);
  EXPECT_TRUE(TheWorld().Find("Detail(Clone)"));
  window->GoBack();
  wait();
  EXPECT_EQ(TestPage::shown, 3);
  EXPECT_TRUE(TheWorld().Find("List(Clone)"));
  // Nothing lies before the first page, so this step ends the window and calls did_go_back.
  window->GoBack();
  wait();
  EXPECT_FALSE(window);
  EXPECT_TRUE(has_left);
}

}  // namespace
}  // namespace game
