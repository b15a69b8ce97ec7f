#include <memory>

#include "engine/ui/layouts.h"
#include "game/uikit/game_button.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

using enum engine::Touch::Phase;

class ButtonsTest : public KitTest {
 protected:
  ButtonsTest() {
    // At the top of a list that is longer than its window.
    engine::AddLayout("Test/Button", R"(
        <panel clip="300,300"><scroll/>
          <object at="0,-300" size="300,900"><object at="0,300" size="200,100"><button/></object></object>
        </panel>)");
    button_ = Instantiate("Test/Button").GetBelow<GameButton>();
    Wait(1);  // new buttons ignore taps at first
    button_->click.Add([this] { ++clicks_; });
  }
  void Hold(int frames) {
    Feel(Began, {});
    Wait(frames);
  }

  Ref<GameButton> button_;
  int clicks_ = 0;
};

TEST_F(ButtonsTest, ALongPressClicksUnlessItBecomesADrag) {
  Hold(90);
  Feel(Ended, {});
  EXPECT_EQ(clicks_, 1);

  Hold(90);
  for (float y = 0; y < 40; y += 10) Feel(Moved, {0, y});
  Feel(Ended, {0, 40});
  EXPECT_EQ(clicks_, 1);

  Hold(90);
  Feel(Ended, {250, 0});  // outside of it
  EXPECT_EQ(clicks_, 1);
}

TEST_F(ButtonsTest, ALongPressWithAListenerIsNoClick) {
  int holds = 0;
  button_->on_long_press.Add([&] { ++holds; });
  Hold(90);
  Feel(Ended, {});
  EXPECT_EQ(holds, 1);
  EXPECT_EQ(clicks_, 0);
  Tap({});
  EXPECT_EQ(clicks_, 1);
}

TEST_F(ButtonsTest, AQuickSecondTapIsIgnored) {
  Wait(30);  // a window of another test may still be moving
  Tap({});
  Tap({});
  EXPECT_EQ(clicks_, 1);
  Wait(15);
  Tap({});
  EXPECT_EQ(clicks_, 2);
}

TEST_F(ButtonsTest, StayDisabledUntilEveryHolderIsGone) {
  auto request = std::make_unique<ButtonsHeld>();
  {
    const ButtonsHeld flow;
    request.reset();
    EXPECT_TRUE(ButtonsHeld::Exists());
  }
  EXPECT_FALSE(ButtonsHeld::Exists());
}

}  // namespace
}  // namespace game
