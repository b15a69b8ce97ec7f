/*
 * Paints parts of a figure, steps the app and checks the drawn colours, the release of pictures
 * and the end of animations. Colours given to Plain are ABGR, so 0xFF0000FF is the red that Drawn
 * finds. A later picture for the same part replaces the earlier one.
 */
#include "engine/figure/figure.h"

#include <algorithm>
#include <cstdint>
#include <memory>
#include <utility>

#include "tests/engine/screen_test.h"

namespace engine {
namespace {

using FigureTest = ScreenTest;

PicturePtr Plain(uint32_t abgr, int width, int height) {
  Pixels pixels(width, height);
  for (int y = 0; y < height; ++y) std::fill_n(pixels.Row(y), width, abgr);
  return Picture::Make(std::move(pixels));
}

TEST_F(FigureTest, WearsWhatIsPainted) {
  Figure& figure = Object::Make("figure").Add<Figure>();
  figure.PaintPart(Figure::Front, "Base", Plain(0xFF0000FF, 256, 168));
  figure.PaintPart(Figure::Front, "Tail", Plain(0xFFFF0000, 100, 100));  // no such cell
  const Vec2 head{0, 30};
  EXPECT_EQ(Drawn(head), kRed);
  figure.PaintPart(Figure::Front, "Base", Plain(0xFF00FF00, 256, 168));
  EXPECT_EQ(Drawn(head), kGreen);
  // The head at y = 30 moves to 30 * 0.3 = 9, hence the new point below.
  figure.object().SetScale({0.3f, 0.3f, 1});  // drawn from the smaller sizes of the sheet
  EXPECT_EQ(Drawn({0, 9}), kGreen);
  figure.SetView(Figure::Rear);
  EXPECT_EQ(Drawn({0, 9}), kBlack);
}

TEST_F(FigureTest, AReplacedPictureIsReleased) {
  Figure& figure = Object::Make("figure").Add<Figure>();
  PicturePtr first = Plain(0xFF0000FF, 256, 168);
  const std::weak_ptr<const Picture> watched = first;
  // Moved, so that the figure holds the only lasting reference and the weak pointer can expire.
  figure.PaintPart(Figure::Rear, "Base", std::move(first));
  app->Step();
  figure.PaintPart(Figure::Rear, "Base", Plain(0xFF00FF00, 256, 168));
  EXPECT_TRUE(watched.expired());
}

TEST_F(FigureTest, ReportsTheEndOfAnAnimationOnce) {
  Figure& figure = Object::Make("figure").Add<Figure>();
  Figure::Mover& body = figure.body();
  int ends = 0;
  const auto frames = [](int count) {
    for (int i = 0; i < count; ++i) app->Step();
  };
  EXPECT_FALSE(body.Play("fly"));
  body.Play("happy", 1, 1, [&] { ends += 100; });
  // Replaces "happy", whose callback must not run: it would add 100 to ends.
  body.Play("sit down", 2, 1, [&] { ++ends; });  // 0.3 s each
  // Two rounds of 0.3 s take 36 frames, so after 35 the animation still plays. The 10 paused
  // frames don't count, and 3 more pass the end.
  frames(35);
  EXPECT_TRUE(body.IsPlaying());
  body.SetPaused(true);
  frames(10);
  EXPECT_TRUE(body.IsPlaying());
  body.SetPaused(false);
  frames(3);
  EXPECT_FALSE(body.IsPlaying());
  EXPECT_EQ(ends, 1);
  body.Play("walk");
  frames(200);
  EXPECT_TRUE(body.IsPlaying());
}

}  // namespace
}  // namespace engine
