/*
 * Runs motions inside a routine of a component and compares the moved object with the values
 * expected at the start, halfway and at the end. The routine must go on after a motion of no
 * length, and also when the moved object is destroyed on the way.
 */
#include "game/uikit/motion.h"

#include <gmock/gmock.h>

#include <vector>

#include "tests/game/kit_test.h"

namespace game {
namespace {

class MotionTest : public KitTest {
 protected:
  class Host : public Component {};
  Host& host_ = Object::Make("host").Add<Host>();
};

TEST_F(MotionTest, ShowsTheBeginningAndTheEndAndWaitsForIt) {
  std::vector<float> shown;
  bool is_over = false;
  Object& object = host_.object();
  host_.Start([&]() -> Routine {
    co_await Motion(0.1f, MoveTo(object, {60, 0}), FadeTo(object, 0),
                    [&](float share) { shown.push_back(share); });
    // A motion of zero length must still set its final values and let the routine continue.
    co_await Motion(0, ScaleTo(object, {2, 2, 1}));
    is_over = true;
  });
  EXPECT_THAT(shown, testing::ElementsAre(0));
  // Half of the 0.1 seconds is over: x is near 30 of 60, and alpha near 0.5.
  Wait(3);
  EXPECT_NEAR(object.position().x, 30, 1);
  EXPECT_NEAR(object.alpha(), 0.5f, 0.02f);
  EXPECT_FALSE(is_over);
  Wait(4);
  EXPECT_EQ(shown.back(), 1);
  EXPECT_EQ(object.position(), Vec3(60, 0));
  EXPECT_EQ(object.scale(), Vec3(2, 2, 1));
  EXPECT_TRUE(is_over);
}

TEST_F(MotionTest, SurvivesTheEndOfItsObject) {
  Object& moved = Object::Make("moved");
  bool is_over = false;
  host_.Start([&]() -> Routine {
    co_await Motion(0.1f, MoveTo(moved, {60, 0}));
    is_over = true;
  });
  Wait(2);
  moved.DestroyNow();
  Wait(6);
  EXPECT_TRUE(is_over);
}

}  // namespace
}  // namespace game
