#include <gmock/gmock.h>

#include "engine/app/app.h"
#include "engine/draw/camera.h"
#include "engine/draw/panel.h"
#include "engine/draw/sprite.h"
#include "engine/draw/touch_target.h"
#include "engine/object/world.h"

namespace engine {
namespace {

constexpr Colour kRed{1, 0, 0}, kGreen{0, 1, 0}, kBlue{0, 0, 1}, kWhite{1, 1, 1};

class DrawTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    app = std::make_unique<App>(App::Options{.width = 320, .height = 568, .offscreen = true});
  }
  static void TearDownTestSuite() { app = nullptr; }
  void TearDown() override { World::Inst().EndAll(); }

  static Sprite& Box(Object* parent, Colour colour, Vec2 size = {100, 100}) {
    Sprite& sprite = Object::Make("box", parent).Add<Sprite>();
    sprite.SetPicture("white");
    sprite.SetColour(colour);
    sprite.SetSize(size);
    return sprite;
  }
  // The colour on the screen at a place in units.
  static Colour At(Vec2 place) {
    const Vec2 pixel = View::OfScreen().ToPixel(place);
    const Pixels picture = app->Photograph();
    return Colour::FromRgba(
        picture.At(static_cast<int>(pixel.x), picture.height() - 1 - static_cast<int>(pixel.y)));
  }
  static Colour Drawn(Vec2 place = {}) {
    app->Step();
    return At(place);
  }

  static inline std::unique_ptr<App> app;
};

TEST_F(DrawTest, SortsByLayerOrderDepthAndTree) {
  Object& root = Object::Make("root");
  Sprite& first = Box(&root, kRed);
  EXPECT_EQ(Drawn(), kRed);
  Sprite& second = Box(&root, kGreen);
  EXPECT_EQ(Drawn(), kGreen);
  first.SetDepth(2147483647);
  EXPECT_EQ(Drawn(), kRed);

  // A panel is in front of what it stands in, whatever the depths; what it doesn't say follows the outer one.
  Panel& outer = Object::Make("outer", &root).Add<Panel>();
  Panel& inner = Object::Make("inner", &outer.object()).Add<Panel>();
  Box(&inner.object(), kBlue).SetDepth(-5);
  EXPECT_EQ(Drawn(), kBlue);
  Panel& other = Object::Make("other", &root).Add<Panel>();
  Box(&other.object(), kWhite);
  EXPECT_EQ(Drawn(), kBlue);  // depth 1 before 0
  other.SetDepth(7);
  EXPECT_EQ(Drawn(), kWhite);
  outer.SetOrder(1);
  EXPECT_EQ(Drawn(), kBlue);
  other.SetLayer(Layer::ForeGround);
  EXPECT_EQ(Drawn(), kWhite);
  outer.SetLayer(Layer::TopLayer);
  EXPECT_EQ(inner.layer(), Layer::TopLayer);
  EXPECT_EQ(Drawn(), kBlue);
  inner.SetEnabled(false);
  EXPECT_EQ(Drawn(), kWhite);
  other.object().SetScale({0, 0, 1});
  EXPECT_EQ(Drawn(), kRed);
  second.object().SetParent(nullptr);
  first.object().SetAlpha(0.5f);
  EXPECT_NEAR(Drawn().g, 0.5f, 0.01f);
}

}  // namespace
}  // namespace engine
