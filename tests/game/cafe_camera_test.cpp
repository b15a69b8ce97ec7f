/*
 * Feeds touches, mouse and wheel events to the café's camera and checks which part of the map is
 * in view afterwards. The fixture shows the café first, so each test starts with a working map.
 * Input is given in pixels, counted from the lower left corner, and the app steps before the
 * camera is read; `Eye()` converts between pixels and map units. Tests that change the shape of
 * the screen set it to 320 by 568 again at their end.
 */
#include <algorithm>
#include <cstdint>
#include <utility>

#include "engine/ui/touch_area.h"
#include "game/characters/cafe_character.h"
#include "game/characters/cafe_name_plate.h"
#include "game/sharing/screens.h"
#include "game/uikit/windows/ok_window.h"
#include "tests/game/cafe_screen_test.h"
#include "wire/structures/master_cafe.h"

namespace game {
namespace {

using enum Touch::Phase;

class CafeCameraTest : public CafeScreenTest {
 protected:
  CafeCameraTest() { Show(); }

  Vec2 Place() const { return map->Camera().object().position().xy(); }
  // At 320 by 568 pixels the view reaches 320 times this value to each side of its centre and 568
  // times up and down, so a smaller value means a closer view.
  float Size() const { return map->Camera().ViewSize(); }
  // Moves a finger on the screen, in pixels.
  static void Finger(Touch::Phase phase, Vec2 pixel, int finger = 0) {
    TheInput().Feed(finger, phase, pixel);
    app->Step();
  }
};

TEST_F(CafeCameraTest, StartsWhereTheLayoutSays) {
  EXPECT_EQ(Place(), Instantiate("cafe_map/CafeMap").position().xy());
}

TEST_F(CafeCameraTest, TheMapFollowsAFingerAndGlidesOn) {
  const Vec2 start = Place(), held = Eye().ToWorld({200, 300});
  Finger(Began, {200, 300});
  // Five moves of 8 by 6 pixels bring the finger from (200, 300) to (160, 270). The point of the
  // map that was under it must come along, which sends the camera the other way, right and up.
  for (int i = 1; i <= 5; ++i) Finger(Moved, Vec2{200, 300} - Vec2{8, 6} * static_cast<float>(i));
  EXPECT_NEAR(Eye().ToPixel(held).x, 160, 0.1);
  EXPECT_NEAR(Eye().ToPixel(held).y, 270, 0.1);
  Finger(Ended, {160, 270});
  const Vec2 left = Place();
  EXPECT_GT(left.x, start.x);
  // `left` was read after the frame of the lift, so the sum below starts at 0.81 instead of 0.9:
  // 0.81 / 0.1 = 8.1 steps of 8 pixels, or 64.8 pixels, divided by the scale to get map units.
  Steps(120);
  // 0.9 + 0.81 + … of the last step
  EXPECT_NEAR(Place().x - left.x, 0.81 / 0.1 * 8 / Eye().scale, 2);
  // The comparison is exact, so the glide has to come to a real stop and not just shrink from
  // frame to frame.
  const Vec2 rest = Place();
  app->Step();
  EXPECT_EQ(Place(), rest);

  Finger(Began, {0, 0});
  // Pulling the map far to the right and up moves the view to the lower left corner of the town.
  // The limits apply to the edges of the view, so its centre stops half a view inside them.
  for (int i = 0; i < 40; ++i) Finger(Moved, Vec2{100, 100} * static_cast<float>(i));
  const float half = 320 * Size();
  EXPECT_EQ(Place().x, -1200 + half) << "the view stops at the edge of the town";
  EXPECT_EQ(Place().y, -900 + 568 * Size());
}

TEST_F(CafeCameraTest, TwoFingersAndTheWheelZoomBetweenTwoEnds) {
  Finger(Began, {100, 200}, 0);
  Finger(Began, {200, 200}, 1);
  const float start = Size();
  Finger(Moved, {220, 200}, 1);
  EXPECT_LT(Size(), start);
  // Read before the first finger is lifted, so that a jump at the lift would show up in the
  // comparison below, which allows only for the 10 pixels of the second finger.
  const Vec2 place = Place();
  Finger(Ended, {220, 200}, 0);
  Finger(Moved, {230, 200}, 1);
  EXPECT_NEAR(Place().x, place.x - 10 / Eye().scale, 0.1) << "the remaining finger scrolls on without a jump";
  Finger(Ended, {230, 200}, 1);

  TheInput().FeedMouse({150, 300});
  // Forty notches are more than either direction needs. The size must equal the end exactly, 0.5
  // when closest and 2 when farthest, so it may not overshoot.
  for (const auto& [notches, end] : {std::pair{1.f, 0.5f}, {-1.f, 2.f}}) {
    for (int i = 0; i < 40; ++i) {
      TheInput().FeedWheel(notches);
      app->Step();
    }
    EXPECT_EQ(Size(), end);
  }
}

TEST_F(CafeCameraTest, StopsAtTheEdgeOfTheBackground) {
  // The lower and upper edges of the screen, converted to map units, must lie within the picture's
  // height, with one unit to spare for rounding.
  const auto expect_picture = [&](const char* when) {
    const Vec2 low = Eye().ToWorld({0, 0}), high = Eye().ToWorld({0, Eye().size.y});
    EXPECT_GE(low.y, -901) << when << ", " << Eye().size.y;
    EXPECT_LE(high.y, 2901) << when << ", " << Eye().size.y;
  };
  TheInput().FeedMouse({150, 100});
  for (int i = 0; i < 40; ++i) {
    TheInput().FeedWheel(-1);
    app->Step();
  }
  Finger(Began, {100, 100});
  Finger(Moved, {100, 2000});  // to the front end
  Finger(Ended, {100, 2000});
  Steps(60);
  // The view rests at the front end, zoomed out, when the shape changes. A tall or wide screen
  // shows a different part of the map, so the limits must be applied again without any new touch.
  for (const auto& [width, height] : {std::pair{320, 568}, {270, 630}, {568, 320}}) {
    TheScreen().Resize(width, height);
    app->Step();
    expect_picture("resized");
  }
  TheScreen().Resize(320, 568);
}

TEST_F(CafeCameraTest, APhotoCanHoldTheLargestCafeOnALongPhone) {
  TheScreen().Resize(270, 600);
  app->Step();
  const Vec2 place = Place();
  const float size = Size();
  Object& photo = game::Open(PhotographCafe{map->Camera()})->object();
  app->Step();
  constexpr float kFrontCorner = -567.5f;  // of the café, on the map
  const Vec2 corner = photo.Find("LeftDown")->WorldPosition().xy();
  // Subtracting the camera's position and dividing by the view size turns a place on the map into
  // one on the screen, where it can be compared with the corner of the photo's frame.
  EXPECT_NEAR((kFrontCorner - Place().y) / Size(), corner.y, 40) << "at first the café stands in the frame";
  Finger(Began, {135, 300});
  Finger(Moved, {135, 2000});
  Finger(Ended, {135, 2000});
  Steps(60);
  TheInput().FeedMouse({135, 300});
  for (int i = 0; i < 60; ++i) {
    TheInput().FeedWheel(-1);
    app->Step();
  }
  state::ReadTable<wire::AddCafeSpace>("AddCafeSpace");
  int32_t squares = 0;
  // The widest café comes from the table of extensions, so the test keeps up with its data.
  for (const auto& size : state::master::Table<wire::AddCafeSpace>())
    squares = std::max(squares, size._spaces_num);
  const float width = state::CafeMapGeometry::kSquareWidth * static_cast<float>(squares);
  // After the drag and the zoom, the front corner must be above the lower edge of the frame, and
  // the left corner of the widest café to the right of its left edge.
  EXPECT_GT((kFrontCorner - Place().y) / Size(), corner.y);
  EXPECT_GT(-width / 2 / Size(), corner.x);

  photo.Destroy();
  app->Step();
  EXPECT_EQ(Place(), place) << "a photo doesn't move the café";
  EXPECT_EQ(Size(), size);
  TheScreen().Resize(320, 568);
}

TEST_F(CafeCameraTest, IgnoresTouchesOnButtonsAndWindows) {
  auto& button = Object::Make("button").Add<TouchArea>();
  button.SetSize({100, 100});
  app->Step();
  const Vec2 start = Place();
  // Pixel (160, 284) is the centre of the screen, where the button is. The finger then leaves the
  // button, but the touch began there and must not scroll the map.
  Finger(Began, {160, 284});
  Finger(Moved, {160, 200});
  EXPECT_EQ(Place(), start);
  Finger(Ended, {160, 200});

  OkWindow::Open("");
  app->Step();
  // This touch starts 100 pixels to the left of the button, so only the window can be what keeps
  // it from the map.
  Finger(Began, {60, 284});
  Finger(Moved, {60, 200});
  EXPECT_EQ(Place(), start);
}

TEST_F(CafeCameraTest, GreetingsStayOnTheScreen) {
  AddLayout("Test/Plate", R"(<panel><use part="cafe_name_plate"/></panel>)");
  auto& customer = *InstantiateAs<CafeCharacter>("characters/CafeCharacter", &map->object());
  auto& plate = *Instantiate("Test/Plate").GetBelow<CafeNamePlate>();
  for (const state::Point corner : {state::Point{5, 0}, state::Point{0, 5}}) {
    customer.Init(map->Plan(), corner);
    plate.Init(customer, CafeNamePlate::Whose::SpecialCustomer, "ナゾミ", "おなかが、鳴っています。");
    plate.Show();
    Steps(1);
    const Object& bubble = *plate.object().Find("Bubble");
    const Rect box = bubble.Get<Widget>()->Box();
    EXPECT_GE(bubble.WorldPosition().x + box.x, -320);
    EXPECT_LE(bubble.WorldPosition().x + box.x + box.width, 320);
  }
}

TEST_F(CafeCameraTest, MovesSmoothlyToAPlace) {
  const WaitFor arrival = map->Camera().FocusMove({100, 200});
  // This drag during the movement must not change its goal. The two touches take a frame each, so
  // the checks below come after 12 and 42 frames.
  Finger(Began, {160, 284});
  Finger(Moved, {160, 250});
  Steps(10);
  EXPECT_FALSE(arrival.wait.predicate());
  Steps(30);
  EXPECT_TRUE(arrival.wait.predicate());
  EXPECT_EQ(Place(), (Vec2{100, 200}));
}

}  // namespace
}  // namespace game
