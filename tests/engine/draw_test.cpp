/*
 * Draws small scenes and compares the colour at chosen places, given in units from the middle of
 * the screen. The tests build objects, call Drawn to see the effect of a change and use At for
 * further places in the same frame, so a stale cache or a wrong order shows up as a wrong colour.
 * The last test asks TargetsAt instead, whose order must agree with what is seen in front.
 */
#include <algorithm>
#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "engine/draw/canvas.h"
#include "engine/draw/panel.h"
#include "engine/draw/renderer.h"
#include "engine/draw/touch_target.h"
#include "tests/engine/screen_test.h"

namespace engine {
namespace {

using testing::ElementsAre;

using DrawTest = ScreenTest;

TEST_F(DrawTest, SortsByLayerOrderDepthAndTree) {
  Object& root = Object::Make("root");
  Sprite& first = Box(&root, kRed);
  EXPECT_EQ(Drawn(), kRed);
  Sprite& second = Box(&root, kGreen);
  EXPECT_EQ(Drawn(), kGreen);
  first.SetDepth(2147483647);
  EXPECT_EQ(Drawn(), kRed);

  // A panel is in front of the one that contains it, whatever their depths. Values that aren't set are
  // inherited.
  Panel& outer = Object::Make("outer", &root).Add<Panel>();
  Panel& inner = Object::Make("inner", &outer.object()).Add<Panel>();
  Box(&inner.object(), kBlue).SetDepth(-5);
  EXPECT_EQ(Drawn(), kBlue);
  Panel& other = Object::Make("other", &root).Add<Panel>();
  Box(&other.object(), kWhite);
  EXPECT_EQ(Drawn(), kBlue);  // depth 1 is in front of depth 0
  other.SetDepth(7);
  EXPECT_EQ(Drawn(), kWhite);
  // Order beats depth: 1 wins although the other panel has depth 7. The inner panel inherits it.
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
  first.object().SetAlpha(0.5f);
  EXPECT_NEAR(Drawn().g, 0.5f, 0.01f);
  first.SetDepth(second.depth());
  EXPECT_EQ(Drawn(), kGreen);
  // With equal depths the tree decides. Index 5 is past root's four children, so the first box
  // moves to the end and thus in front.
  first.object().SetIndex(5);
  EXPECT_NEAR(Drawn().g, 0.5f, 0.01f);
}

// Shapes that haven't moved for a while are cached in one picture; this must not be visible.
TEST_F(DrawTest, AChangeIsDrawnInTheSameFrame) {
  const Vec2 whole{640, 1136};
  Sprite& floor = Box(nullptr, kRed, whole);
  const auto paper = [](uint32_t colour) {
    Pixels pixels(64, 64);
    for (int y = 0; y < 64; ++y) std::fill_n(pixels.Row(y), 64, colour);
    return pixels;
  };
  const PicturePtr picture = Picture::Make(paper(0xFFFFFFFF));
  Texture& carpet = Object::Make("carpet").Add<Texture>();
  carpet.SetPicture(picture);
  carpet.SetSize(whole);
  carpet.object().SetPosition({0, 300});
  Sprite& walker = Box(nullptr, kGreen);
  const auto rest = [&] {
    // The walker changes the picture in each frame but still covers the middle, while floor and
    // carpet rest long enough to be cached.
    for (int i = 0; i < 40; ++i) {
      walker.object().SetPosition({static_cast<float>(i), 0});
      EXPECT_EQ(Drawn(), kGreen);
    }
  };
  rest();
  // The carpet reaches from 300 - 568 = -268 upwards, so -400 is bare floor.
  EXPECT_EQ(At({0, 200}), kWhite);
  EXPECT_EQ(At({0, -400}), kRed);
  floor.SetColour(kBlue);
  EXPECT_EQ(Drawn({0, -400}), kBlue);

  rest();
  picture->parts[0].sheet->Paint(paper(0xFF0000FF), 0, 0);
  EXPECT_EQ(Drawn({0, 200}), kRed);

  rest();
  carpet.object().SetActive(false);
  EXPECT_EQ(Drawn({0, 200}), kBlue);
}

// Objects that are completely hidden aren't drawn. A cover that leaves a corner free or is transparent hides
// nothing completely.
TEST_F(DrawTest, DrawsEverythingThatACoverLeavesVisible) {
  const Vec2 whole{640, 1136}, corner{310, 560};
  Box(nullptr, kRed, whole);
  Sprite& curtain = Box(nullptr, kBlue, whole);
  EXPECT_EQ(Drawn(corner), kBlue);
  // Along the diagonal the corner is (310 + 560) / √2 = 615 from the middle, beyond both half
  // sides, 320 and 568.
  curtain.object().SetTurn({0, 0, 45});
  EXPECT_EQ(Drawn(corner), kRed);
  curtain.object().SetTurn({});
  // The rounding is centred at (220, 468); the corner is about 129 from there, more than 100.
  curtain.SetRound(100);
  EXPECT_EQ(Drawn(corner), kRed);
  curtain.SetRound(0);
  curtain.object().SetAlpha(0.5f);
  EXPECT_NEAR(Drawn(corner).r, 0.5f, 0.01f);
}

TEST_F(DrawTest, ClipsTurnedPanels) {
  Panel& outer = Object::Make("outer").Add<Panel>();
  outer.SetClip(Rect{-100, -100, 200, 200});
  Panel& inner = Object::Make("inner", &outer.object()).Add<Panel>();
  inner.SetClip(Rect{0, -500, 500, 1000});
  // Turned, the inner clip keeps the half where x + y is at least 0: (-20, 60) is inside, (-60,
  // 20) isn't.
  inner.object().SetTurn({0, 0, 45});
  Box(&inner.object(), kGreen, {800, 800});
  EXPECT_EQ(Drawn({60, 60}), kGreen);
  EXPECT_EQ(At({-20, 60}), kGreen);
  EXPECT_EQ(At({-60, 20}), kBlack);  // behind the turned edge
  EXPECT_EQ(At({110, 60}), kBlack);  // outside the outer panel
  // Mirrored before it is turned, the clip keeps the other half, where x + y is at most 0.
  inner.object().SetScale({-1, 1, 1});
  EXPECT_EQ(Drawn({60, 20}), kBlack);
  EXPECT_EQ(At({-60, -20}), kGreen);
}

TEST_F(DrawTest, ACutThroughACornerDoesNotDoubleIt) {
  std::vector<Corner> square{{{0, 0}, {}}, {{10, 0}, {}}, {{10, 10}, {}}, {{0, 10}, {}}};
  // Two corners lie on the cut. Counted both as corners and as crossings, they would give more
  // than three.
  CutOff(square, {0, 0}, {10, 10});
  EXPECT_EQ(square.size(), 3u);
}

TEST_F(DrawTest, StretchesOnlyTheMiddleOfAPicture) {
  Pixels pixels(12, 12);  // a red frame around green
  for (int y = 0; y < 12; ++y) std::fill_n(pixels.Row(y), 12, 0xFF0000FFu);
  Pixels middle(4, 4);
  for (int y = 0; y < 4; ++y) std::fill_n(middle.Row(y), 4, 0xFF00FF00u);
  pixels.Paste(middle, 4, 4);
  Sprite& sprite = Object::Make("sprite").Add<Sprite>();
  // At 0.25 pixels per unit, 12 pixels make 48 units and the 4 red ones a border of 16.
  sprite.SetPicture(Picture::Make(std::move(pixels), 0.25f, {16, 16, 16, 16}));  // 48 units
  sprite.SetSize({400, 200});
  EXPECT_EQ(Drawn({-190, 0}), kRed);
  // Stretched as a whole, the red border would be 400 / 3 = 133 wide and cover this place.
  EXPECT_EQ(At({-130, 50}), kGreen);
  EXPECT_EQ(At({130, -50}), kGreen);
  EXPECT_EQ(At({0, 90}), kRed);
  // The quarter starts at the top and runs clockwise, so the upper right part stays.
  sprite.SetFill(0.25f);
  sprite.SetFrom(Sprite::From::Clock);
  EXPECT_EQ(Drawn({20, 20}), kGreen);
  EXPECT_EQ(At({-20, 20}), kBlack);
  EXPECT_EQ(At({20, -20}), kBlack);
  sprite.SetFill(1);
  // 100 is half the height: the left end is a half circle around (-100, 0), which (-190, 90)
  // misses and (-198, 0) just meets.
  sprite.SetRound(100);
  EXPECT_EQ(Drawn({-190, 90}), kBlack);
  EXPECT_EQ(At({-198, 0}), kRed);
}

TEST_F(DrawTest, ALitPictureMayBeLarger) {
  auto low = std::make_shared<Picture>(*FindPicture("white"));
  low->ink = {0, 0.5f, 1, 0.5f};
  Sprite& tab = Box(nullptr, kGreen);
  tab.SetPicture(low);
  tab.SetLitPicture(FindPicture("white"));
  // The ink covers half the height; this place is in the other half until the lit picture takes
  // over.
  EXPECT_EQ(Drawn({0, 40}), kBlack);
  tab.SetLit(true);
  EXPECT_EQ(Drawn({0, 40}), kGreen);
}

TEST_F(DrawTest, DrawsOnlyAfterAChange) {
  Sprite& box = Box(nullptr, kRed);
  for (int i = 0; i < 5; ++i) app->Step();
  EXPECT_FALSE(TheRenderer().Draw());
  EXPECT_EQ(Drawn(), kRed);
  TheRenderer().DrawAnew();
  EXPECT_TRUE(TheRenderer().Draw());
  box.SetColour(kBlue);
  EXPECT_EQ(Drawn(), kBlue);
}

TEST_F(DrawTest, CamerasMoveTheViewNotTheWorld) {
  Object& map = Object::Make("map");
  map.SetPosition({1000, 0});
  Camera& camera = Object::Make("camera", &map).Add<Camera>();
  camera.SetOrder(-1);
  // Twice the screen's height in view halves what is shown: 200 units from the camera appear at
  // 100.
  camera.SetHeight(2 * 1136);
  Sprite& tree = Box(&camera.object(), kRed);
  tree.object().SetPosition({200, 0});
  EXPECT_EQ(Drawn({100, 0}), kRed);
  EXPECT_EQ(At({130, 0}), kBlack);  // shown at half its size
  camera.object().SetPosition({200, 0});
  // The tree stays at 1000 + 200 though its parent moved: a camera's position shifts the view and
  // not its children.
  EXPECT_EQ(tree.object().WorldPosition().x, 1200);
  EXPECT_EQ(Drawn({0, 0}), kRed);
  const View view = Camera::ViewOf(tree.object());
  EXPECT_EQ(view.ToPixel({1200, 0}), (Vec2{160, 284}));
  EXPECT_EQ(view.ToWorld({0, 284}).x, 1200 - 640);
  Box(nullptr, kGreen);  // the screen's own camera draws later
  EXPECT_EQ(Drawn(), kGreen);

  camera.SetTarget(64, 32);
  camera.SetHeight(100);
  Sprite& photo = Object::Make("photo").Add<Sprite>();
  photo.SetPicture(camera.target());
  EXPECT_EQ(Drawn({0, 0}), kRed);
  // The target of 64 by 32 shows 200 by 100 units; the tree fills the middle and leaves the edge
  // transparent.
  EXPECT_EQ(camera.Photograph().At(0, 0), 0u);
  EXPECT_EQ(camera.Photograph().At(32, 16), 0xFF0000FFu);
}

TEST_F(DrawTest, UnusedPicturesAreUnloadedAndLoadedAgain) {
  int decoded = 0;
  const auto sheet = std::make_shared<Sheet>(8, 8, [&] {
    ++decoded;
    Pixels pixels(8, 8);
    for (int y = 0; y < 8; ++y) std::fill_n(pixels.Row(y), 8, 0xFFFF0000u);
    return pixels;
  });
  Sprite& sprite = Object::Make("sprite").Add<Sprite>();
  sprite.SetPicture(std::make_shared<Picture>(Picture{{100, 100}, {}, {{sheet, {0, 0, 8, 8}}}}));
  EXPECT_EQ(Drawn(), kBlue);
  Sheet::MakeRoom(0);
  EXPECT_TRUE(sheet->IsLoaded());  // still on the screen
  sprite.object().SetActive(false);
  // A frame has to pass without the sheet before it may be unloaded.
  app->Step();
  Sheet::MakeRoom(0);
  EXPECT_FALSE(sheet->IsLoaded());
  sprite.object().SetActive(true);
  EXPECT_EQ(Drawn(), kBlue);
  EXPECT_EQ(decoded, 2);
}

class Target : public TouchTarget {
 public:
  bool Contains(Vec2 world) const override { return Get<Sprite>()->Contains(world); }
};

TEST_F(DrawTest, FindsTheFrontmostTargetUnderAFinger) {
  Object& root = Object::Make("root");
  const auto add = [](Object* parent, Vec2 at) -> Object& {
    Sprite& box = Box(parent, kRed);
    box.object().SetPosition(at);
    box.object().SetTurn({0, 180, 45});
    box.object().Add<Target>();
    return box.object();
  };
  Panel& panel = Object::Make("panel", &root).Add<Panel>();
  panel.SetClip(Rect{-100, -50, 200, 100});
  Object& far = add(&panel.object(), {0, 0});
  Object& low = add(&root, {0, 0});
  Object& high = add(&root, {0, 0});
  app->Step();
  const auto names = [](Vec2 place) {
    std::vector<Object*> found;
    for (TouchTarget* target : TargetsAt(View::OfScreen().ToPixel(place))) found.push_back(&target->object());
    return found;
  };
  // The far box comes first because its panel is in front of what contains it. The other two go by
  // the tree, the later one in front.
  EXPECT_THAT(names({0, 0}), ElementsAre(&far, &high, &low));
  EXPECT_THAT(names({0, 65}), ElementsAre(&high, &low));  // a corner that the panel clips
  // The turned box ends before this place, which an unturned one would cover.
  EXPECT_THAT(names({45, 45}), ElementsAre());
  low.SetPosition({0, 0, -3});
  high.Destroy();
  far.Get<Target>()->SetEnabled(false);
  app->Step();
  EXPECT_THAT(names({0, 0}), ElementsAre(&low));
}

}  // namespace
}  // namespace engine
