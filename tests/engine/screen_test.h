#pragma once
// A small offscreen App for tests that check pixels.

#include <gmock/gmock.h>

#include <memory>

#include "engine/app/app.h"
#include "engine/draw/camera.h"
#include "engine/draw/sprite.h"
#include "engine/object/world.h"

namespace engine {

inline constexpr Colour kRed{1, 0, 0}, kGreen{0, 1, 0}, kBlue{0, 0, 1}, kWhite{1, 1, 1}, kBlack{0, 0, 0};

// Half the size of the layouts, so a unit is half a pixel.
class ScreenTest : public testing::Test {
 protected:
  static void SetUpTestSuite() {
    app = std::make_unique<App>(App::Options{.width = 320, .height = 568, .offscreen = true});
  }
  static void TearDownTestSuite() { app = nullptr; }
  void TearDown() override { TheWorld().EndAll(); }

  static Sprite& Box(Object* parent, Colour colour, Vec2 size = {100, 100}) {
    Sprite& sprite = Object::Make("box", parent).Add<Sprite>();
    sprite.SetPicture("white");
    sprite.SetColour(colour);
    sprite.SetSize(size);
    return sprite;
  }
  // The colour on the screen at a position in units. Drawn runs a frame first.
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

}  // namespace engine
