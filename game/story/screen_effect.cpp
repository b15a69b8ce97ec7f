/*
 * Covers or uncovers the screen with black sprites, as one sheet, as bars or as a grid of cells.
 * Each Create loads a layout, sets the depth of its panel and sizes its sprites. The three wipes
 * also start their motion before they return, so the caller receives one that is already under
 * way, while Black stays still. Opening moves or shrinks the pieces from covering to out of sight,
 * and closing does the reverse. Positions are worked out from the window size once, at creation.
 */
#include "game/story/screen_effect.h"

#include <utility>
#include <vector>

#include "engine/draw/camera.h"
#include "engine/ui/layouts.h"
#include "game/uikit/motion.h"

namespace game::ScreenEffect {
namespace {

// The size of the window in whole units, and the distances at which a piece is out of sight.
struct Area {
  int w = static_cast<int>(TheScreen().Area().x), h = static_cast<int>(TheScreen().Area().y);
  // Each distance is about 1.55 times the window. For a width of 640, `a` is 640 + 320 * 1.1 =
  // 992. A centred sheet 2.1 times as wide reaches 672 to each side, so its near edge then lies at
  // 320, just on the edge of the window.
  float a = w + w / 2 * 1.1f, c = h + h / 2 * 1.1f;
};

}  // namespace

void ScreenEffectBase::Describe(Description& d) {
  d.Fields<&ScreenEffectBase::Panel_, &ScreenEffectBase::SpriteBlack_>();
}

Sprite& ScreenEffectBase::AddPiece(Vec2 size, Vec2 pivot) {
  Object& object = Object::Make("Piece", &Panel_->object());
  Sprite& piece = object.Add<Sprite>();
  // Picture and colour come from the layout's sprite, so a change there reaches all the pieces.
  piece.SetPicture(SpriteBlack_->picture());
  piece.SetColour(SpriteBlack_->colour());
  piece.SetSize(size);
  piece.SetPivot(pivot);
  // Repeating this for each piece does no harm. If the original stayed visible, it would stand
  // still among the moving copies.
  SpriteBlack_->object().SetActive(false);
  return piece;
}

// --- black ---

COMPONENT(Black)

Black& Black::Create(int panel_depth) {
  Black& effect = *InstantiateAs<Black>("story/ScreenEffectBlack");
  effect.Panel_->SetDepth(panel_depth);
  effect.SpriteBlack_->SetSize(TheScreen().Area() * 2);
  return effect;
}

// --- sheet ---

COMPONENT(FadeSlide)

FadeSlide& FadeSlide::Create(float seconds, int panel_depth, bool is_open, Direction direction) {
  FadeSlide& effect = *InstantiateAs<FadeSlide>("story/ScreenEffectFadeSlide");
  effect.Panel_->SetDepth(panel_depth);
  const Area area;
  // The default is to the right; it holds for LeftToRight and for each direction that the lines
  // below don't name.
  Vec3 away{area.a, 0};
  if (direction == Direction::RightToLeft) away = {-area.a, 0};
  if (direction == Direction::TopToBottom) away = {0, -area.c};
  if (direction == Direction::BottomToTop) away = {0, area.c};
  Sprite& sheet = *effect.SpriteBlack_;
  sheet.SetSize({area.w * 2.1f, area.h * 2.1f});
  // A closing sheet starts on the opposite side, so that it travels the same way as an opening
  // one: LeftToRight starts at -a and moves right to the middle.
  if (!is_open) sheet.object().SetPosition(away * -1);
  effect.Start(Motion(seconds, is_open ? MoveTo(sheet.object(), away, ease::CubicOut)
                                       : MoveTo(sheet.object(), {}, ease::CubicIn)));
  return effect;
}

// --- comb ---

COMPONENT(FadeComb)

FadeComb& FadeComb::Create(float seconds, int panel_depth, bool is_open, Direction direction) {
  constexpr int kDistance = 35, kWidth = 48;
  FadeComb& effect = *InstantiateAs<FadeComb>("story/ScreenEffectFadeComb");
  effect.Panel_->SetDepth(panel_depth);
  const Area area;
  const bool upright = direction == Direction::TopToBottom || direction == Direction::BottomToTop ||
                       direction == Direction::Vertical;
  const bool both_sides = direction == Direction::Horizontal || direction == Direction::Vertical;
  // The side on which a delayed bar is out of sight.
  const bool forward = direction == Direction::LeftToRight || direction == Direction::BottomToTop;
  // Opening uses it as the end, closing as the start. LeftToRight gives 1 when opening, so bars
  // leave to the right, and -1 when closing, so they enter from the left.
  const float side = forward == is_open ? 1 : -1;
  // `seconds` has to be well above 0.2. With 1 second, bars move for 0.8; the late ones wait 0.56
  // when opening, or 0.64 when closing, and cover their way in the rest.
  const float moving = seconds - 0.2f;
  const float lag = moving * (is_open ? 0.7f : 0.8f);

  // The two extra bars make up for the rounded division and the far edge. A width of 640 gives 18
  // + 2 = 20 bars, centred from -320 to 345. Each is 48 wide at a distance of 35, so neighbours
  // overlap and leave no gaps.
  const int count = (upright ? area.w : area.h) / kDistance + 2;
  for (int i = 0; i < count; ++i) {
    const bool odd = i % 2 == 1;
    const float across = kDistance * i - (upright ? area.w : area.h) / 2;
    // When bars come from both sides, odd and even ones alternate and `side` plays no part.
    const float away = (upright ? area.c : area.a) * (both_sides ? (odd ? -1 : 1) : side);
    const Vec3 on_screen = upright ? Vec3(across, 0) : Vec3(0, across);
    const Vec3 off_screen = upright ? Vec3(across, away) : Vec3(away, across);
    const Vec2 size = upright ? Vec2(kWidth, area.h * 2) : Vec2(area.w * 2, kWidth);
    Object& bar = effect.AddPiece(size).object();
    bar.SetPosition(is_open ? on_screen : off_screen);
    const bool late = !odd && !both_sides;
    const auto move =
        is_open ? MoveTo(bar, off_screen, ease::CubicOut) : MoveTo(bar, on_screen, ease::CubicIn);
    // Captures by value, because the routine still runs after the loop and Create are done. A late
    // bar moves for less time, so all bars arrive together.
    effect.Start([=]() -> Routine {
      if (late) co_await Seconds(lag);
      co_await Motion(late ? moving - lag : moving, move);
    });
  }
  return effect;
}

// --- chequer ---

COMPONENT(FadeCheck)

FadeCheck& FadeCheck::Create(float seconds, int panel_depth, bool is_open, Direction direction) {
  constexpr int kDistance = 40;
  constexpr Vec2 kCell{96, 48};
  FadeCheck& effect = *InstantiateAs<FadeCheck>("story/ScreenEffectFadeCheck");
  effect.Panel_->SetDepth(panel_depth);

  // Where the cells of an opening wipe go, by Direction.
  constexpr Vec2 kTowards[] = {place::center,   place::right,        place::left,        place::bottom,
                               place::top,      place::bottom_right, place::bottom_left, place::top_right,
                               place::top_left, place::center,       place::center};
  // The number of the direction is the index, so the table must keep the order of the enum:
  // TopToBottom is 3 and gives the bottom.
  const Vec2 towards = kTowards[static_cast<size_t>(direction)];
  // A cell is scaled around its pivot, which stays in place. Opening shrinks it towards that edge,
  // and closing grows it from the opposite one.
  const Vec2 pivot = is_open ? towards : towards * -1;
  const bool keeps_width = direction == Direction::TopToBottom || direction == Direction::BottomToTop;
  const bool keeps_height = direction == Direction::LeftToRight;

  const Area area;
  std::vector<Ref<Object>> cells;
  const auto scale = [=](float share) {
    // At share 0 an opening cell has its full size and a closing one has none; at share 1 it is
    // the other way round.
    const float size = is_open ? 1 - share : share;
    return Vec3(keeps_width ? 1 : size, keeps_height ? 1 : size);
  };
  for (int row = 0; row < area.h / kDistance + 2; ++row) {
    // Even rows start 40 further left, which is half the step of 80 between columns, and this
    // makes the chequered pattern. For a width of 640, rows start at -370 and -330 in turn. Cells
    // of 96 by 48 on steps of 80 by 40 overlap, so a covered screen has no gaps.
    const float first = -area.w / 2 - (row % 2 == 0 ? kDistance : 0) - 10;
    for (int column = 0; column < area.w / kDistance + 2; ++column) {
      Object& cell = effect.AddPiece(kCell, pivot).object();
      cell.SetPosition({first + 2 * kDistance * column, static_cast<float>(kDistance * row - area.h / 2)});
      cell.SetScale(scale(0));
      cells.push_back(cell);
    }
  }
  // One motion drives all the cells and owns the list of them, so they change in step.
  effect.Start(Motion(seconds, [cells = std::move(cells), scale](float share) {
    for (const Ref<Object>& cell : cells) {
      // Passes over a cell whose reference is empty by the time of this step.
      if (cell) cell->SetScale(scale(share));
    }
  }));
  return effect;
}

}  // namespace game::ScreenEffect
