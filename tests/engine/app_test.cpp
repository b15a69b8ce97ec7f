#include "engine/app/app.h"

#include <gmock/gmock.h>

#include "engine/app/input.h"

namespace engine {
namespace {

TEST(AppTest, DrawsOffscreen) {
  App app({.width = 64, .height = 48, .offscreen = true});
  ASSERT_TRUE(app.Step());
  const Pixels pixels = app.Photograph();
  ASSERT_EQ(pixels.width(), 64);
  EXPECT_EQ(pixels.At(0, 0), 0x000000FFu);
}

}  // namespace
}  // namespace engine
