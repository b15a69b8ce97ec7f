#include <gtest/gtest.h>

#include "engine/app/app.h"
#include "engine/object/description.h"
#include "engine/object/world.h"
#include "engine/ui/layouts.h"
#include "game/frame/cafe_dialog_manager.h"
#include "tests/game/stand_in_layout.h"

namespace game {
namespace {

using DialogView = CafeDialogManager::DialogView;

// A page that says what it was made from.
class TestPage : public DialogViewControllerBase {
 public:
  void Init(const PageParam& param, std::function<void()> didInitEnd) override {
    DialogViewControllerBase::Init(param, didInitEnd);
    if (!param.empty()) shown = std::any_cast<int>(param.front());
    InitEnd();
  }
  // Static, so the test can read it without finding the page, even after that page is gone.
  static inline int shown = 0;
};
COMPONENT(TestPage)

TEST(CafeDialogTest, BackLeadsToThePageBelowAndThenOut) {
  App app({.offscreen = true});
  const StandInLayout list("Prefabs/MainMenu/RecipeList", "<panel><TestPage/></panel>");
  const StandInLayout detail("Prefabs/MainMenu/CookDetail", "<panel><TestPage/></panel>");
  const auto wait = [&] {
    for (int frame = 0; frame < 30; ++frame) app.Step();
  };

  // The first page with its 7 is shown at once; the second with its 3 is what the first
  // `BackView()` leads to.
  const Ref<CafeDialogManager> window =
      CafeDialogManager::Open(DialogView::CookDetail, {7}, DialogView::RecipeList, {3});
  wait();
  EXPECT_EQ(TestPage::shown, 7);
  EXPECT_TRUE(World::Inst().Find("CookDetail(Clone)"));
  window->BackView();
  wait();
  EXPECT_EQ(TestPage::shown, 3);
  EXPECT_TRUE(World::Inst().Find("RecipeList(Clone)"));
  window->BackView();
  wait();
  // The reference turns false once its window is destroyed.
  EXPECT_FALSE(window);

  const Ref<CafeDialogManager> menu = CafeDialogManager::Open(DialogView::Menu);
  wait();
  EXPECT_FALSE(menu);
}

}  // namespace
}  // namespace game
