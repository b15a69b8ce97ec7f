// Clicks through the show as fast as possible.

#include <random>
#include <set>
#include <string>
#include <vector>

#include "engine/draw/renderer.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touches.h"
#include "game/uikit/windows/window_panel.h"
#include "state/player/user.h"
#include "state/reply/server.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

class ShowTest : public KitTest {
 protected:
  ShowTest() {
    engine::TheRenderer().is_watched = false;  // a minute has 3600 frames
    state::Server::SetLocalUrl("");
    state::ThePlayer().user->user_id = 0;  // a player who can't buy anything
    engine::LoadScene("Show");
    Wait(1);
  }
  ~ShowTest() override { engine::TheRenderer().is_watched = true; }

  // Clicks a random object that can be touched, `times` times without a pause.
  void ClickAnywhere(int times) {
    std::vector<Vec2> places;
    for (const auto* area : TheWorld().FindComponents<engine::TouchArea>()) {
      const Vec2 place = (area->object().ToWorld() * Vec3(area->Box().Center())).xy();
      if (engine::Touches::AreaAt(engine::View::OfScreen().ToPixel(place)) == area) places.push_back(place);
    }
    const Vec2 place = places[chance_() % places.size()];
    for (int i = 0; i < times; ++i) Tap(place);
  }
  // Fails if a window is open more than once.
  void CountWindows() {
    std::set<std::string> open;
    for (const auto* window : TheWorld().FindComponents<WindowPanel>()) {
      EXPECT_TRUE(open.insert(window->object().name()).second) << window->object().name();
    }
    seen_.merge(open);
  }

  std::mt19937 chance_{1};
  std::set<std::string> seen_;
};

TEST_F(ShowTest, SurvivesAMinuteOfWildClicks) {
  constexpr int kClicks = 4;
  for (int i = 0; i < 60 * 60 / (2 * kClicks); ++i) {
    if (i % 10 == 0) TapOn("Tab_Windows");  // the page with most to click
    ClickAnywhere(kClicks);
    CountWindows();
  }
  EXPECT_GE(seen_.size(), 6u);  // the standard dialogs and the menu

  for (int i = 0; i < 100 && WindowPanel::OpenCount() > 0; ++i) {
    ClickAnywhere(1);
    Wait(30);
  }
  Wait(60);  // the dark sheet leaves after the last window
  TapOn("Tab_Sounds");
  EXPECT_TRUE(TheWorld().Find("Sounds(Clone)"));
}

}  // namespace
}  // namespace game
