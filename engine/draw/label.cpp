/*
 * Lays out a text, paints it into a picture of its own and draws that picture until something
 * makes it outdated. Block caches the layout and Paint the picture; setters that affect the layout
 * drop both through Forget, while the outline and alignment drop just the picture. Size and colour
 * can change without a call to these setters, so Block and Draw compare them with the values last
 * used. Draw decides at which scale to paint.
 */
#include "engine/draw/label.h"

#include <algorithm>
#include <array>
#include <bit>
#include <cmath>
#include <cstdint>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/draw/canvas.h"
#include "engine/draw/font.h"
#include "engine/object/description.h"

namespace engine {
namespace {

constexpr float kFat = 0.55f;       // units by which letters are bolder than in the font
constexpr float kFatter = 0.04f;    // of the height, for [b]
constexpr float kOutline = 0.1f;    // of the height
constexpr float kBaseLine = 0.87f;  // of the height, from the top of a line

// Draws a letter onto the picture.
void Blend(Pixels& pixels, const LetterShape& shape, int left, int top, Colour colour) {
  const auto channel = [](float value) {
    return static_cast<uint32_t>(std::clamp(value, 0.f, 1.f) * 255 + 0.5f);
  };
  const std::array<uint32_t, 4> ink{channel(colour.r * colour.a), channel(colour.g * colour.a),
                                    channel(colour.b * colour.a), channel(colour.a)};
  // The loops cover just the part of the letter that lies on the picture, so a letter may stick
  // out on any side.
  for (int y = std::max(0, -top); y < std::min(shape.height, pixels.height() - top); ++y) {
    const uint8_t* cover = &shape.cover[static_cast<size_t>(y * shape.width)];
    uint32_t* row = pixels.Row(top + y);
    for (int x = std::max(0, -left); x < std::min(shape.width, pixels.width() - left); ++x) {
      if (cover[x] == 0) continue;
      auto below = std::bit_cast<std::array<uint8_t, 4>>(row[left + x]);
      const uint32_t rest = 255 * 255 - ink[3] * cover[x];
      for (size_t i = 0; i < 4; ++i) {
        // Both colours are premultiplied, and 65025 is 255 * 255. Adding about half of that rounds
        // to nearest: opaque white with cover 128 on an empty pixel gives 128.
        below[i] = static_cast<uint8_t>((ink[i] * cover[x] * 255 + below[i] * rest + 32512) / 65025);
      }
      row[left + x] = std::bit_cast<uint32_t>(below);
    }
  }
}

bool IsSame(float a, float b) {
  // The tolerance is relative, so two zeros don't count as the same. Hence a last_scale_ of 0
  // never makes a label look at rest.
  return std::abs(a - b) < 0.001f * std::max(a, b);
}

}  // namespace

ELEMENT("label", Label)

void Label::Describe(Description& d) {
  Widget::Describe(d);
  d.Field<&Label::text, &Label::SetText>("text");
  d.Field<&Label::font, &Label::SetFont>("font");
  d.Field<&Label::colour, &Label::SetColour>("colour");
  d.Field<&Label::outline, &Label::SetOutline>("outline");
  d.Field<&Label::align, &Label::SetAlign>("align");
  d.Field<&Label::lines, &Label::SetLines>("lines");
  d.Field<&Label::grow, &Label::SetGrow>("grow");
}

// --- text ---

void Label::SetText(std::string_view text) {
  if (text == text_) return;
  text_ = text;
  Forget();
}

void Label::SetFont(float height) {
  font_ = height;
  Forget();
}

void Label::SetOutline(Colour colour) {
  outline_ = colour;
  painted_ = nullptr;
}

void Label::SetLines(int lines) {
  lines_ = lines;
  Forget();
}

void Label::SetGrow(bool grow) {
  grow_ = grow;
  Forget();
}

void Label::SetMarkup(bool yes) {
  has_markup_ = yes;
  Forget();
}

void Label::Forget() {
  is_laid_out_ = false;
  painted_ = nullptr;
}

// --- layout ---

const TextBlock& Label::Block() const {
  // The letters carry their colours in the block, so a new colour needs a new layout. Ink leaves
  // out alpha, so fading doesn't.
  if (!is_laid_out_ || laid_size_ != size() || laid_colour_ != Ink()) {
    block_ = TextBlock::Make(text_, {font_, size(), lines_, grow_, has_markup_, Ink()});
    is_laid_out_ = true;
    laid_size_ = size();
    laid_colour_ = Ink();
  }
  return block_;
}

Vec2 Label::DrawnSize() const {
  const Vec2 natural = NaturalSize();
  return {size().x > 0 ? size().x : natural.x, size().y > 0 && !grow_ ? size().y : natural.y};
}

float Label::Side() const {
  switch (align_) {
    case Align::Left:
      return 0;
    case Align::Center:
      return 0.5f;
    case Align::Right:
      return 1;
    case Align::Pivot:
      break;
  }
  // Maps the pivot from -1…1 to 0…1: a pivot in the middle, 0, gives 0.5.
  return (pivot().x + 1) / 2;
}

Vec2 Label::Corner() const {
  const Rect box = Box();
  const Vec2 text = Block().size;
  // The pivot also shares out the spare height: with a box 50 high, a text 30 high and pivot().y =
  // 0, the text starts 10 below the top.
  return {box.x + (box.width - text.x) * Side(),
          box.y + box.height - (box.height - text.y) * (1 - pivot().y) / 2};
}

Vec2 Label::GapBefore(size_t letter) const {
  const TextBlock& block = Block();
  size_t number = block.lines.size() - 1;
  while (number > 0 && block.lines[number].first > letter) --number;
  const TextBlock::Line& line = block.lines[number];
  // The inner `min` keeps the unsigned difference from wrapping round; the outer one puts a
  // position beyond the line's letters at its end.
  const size_t before = std::min(letter - std::min(letter, line.first), line.letters.size());
  float x = (block.size.x - line.width) * Side();
  for (size_t i = 0; i < before; ++i) x += TheFont().Width(line.letters[i].letter) * block.font;
  return Corner() + Vec2{x, -(static_cast<float>(number) * TextBlock::kLineStep + 0.5f) * block.font};
}

// --- drawing ---

void Label::Paint(float scale) {
  const TextBlock& block = Block();
  const float height = block.font * scale, edge = outline_.a > 0 ? height * kOutline : 0;
  // Leaves room for the outline, the bolder strokes and letters that reach beyond their line. At
  // height 20 and scale 1 with an outline, that is 2 + 0.55 + 4, rounded up to 7 pixels.
  const int border = static_cast<int>(std::ceil(edge + kFat * scale + height * 0.2f));
  Pixels pixels(static_cast<int>(std::ceil(block.size.x * scale)) + 2 * border,
                static_cast<int>(std::ceil(block.size.y * scale)) + 2 * border);
  const auto write = [&](bool is_outline) {
    float base = static_cast<float>(border) + height * kBaseLine;
    for (const TextBlock::Line& line : block.lines) {
      float pen = static_cast<float>(border) + (block.size.x - line.width) * Side() * scale;
      for (const TextBlock::Letter& letter : line.letters) {
        const float fat = kFat * scale + (letter.is_fat ? kFatter * height : 0) + (is_outline ? edge : 0);
        // Letters are placed to a quarter of a pixel: a pen at 10.3 gives 41, which is pixel 10
        // and quarter 1.
        const int quarters = static_cast<int>(std::lround(pen * 4));
        const LetterShape& shape = TheFont().Shape(letter.letter, height, fat, quarters % 4);
        Blend(pixels, shape, quarters / 4 + shape.left, static_cast<int>(std::lround(base)) + shape.top,
              is_outline ? outline_ : letter.colour);
        pen += TheFont().Width(letter.letter) * height;
      }
      base += height * TextBlock::kLineStep;
    }
  };
  // All outlines come first, so that none covers a neighbouring letter.
  if (edge > 0) write(true);
  write(false);
  painted_ = Picture::Make(std::move(pixels), scale);
  painted_border_ = static_cast<float>(border) / scale;
  painted_colour_ = Ink();
  painted_room_ = size();
  painted_scale_ = scale;
}

void Label::Draw(Canvas& canvas) {
  if (text_.empty()) return;
  const Vec2 corner = Corner();
  const Vec2 size = Block().size;
  if (!canvas.Sees({corner.x, corner.y - size.y, size.x, size.y})) {
    // Frees the picture while the text is out of sight; it is painted again once it can be seen.
    painted_ = nullptr;
    return;
  }

  // While the label is being scaled, it is painted once, at the size that it will most likely end with, and
  // again only if it becomes clearly larger, for example because the window does. At rest it is painted at
  // its exact size. A label too small to be read counts as still growing.
  constexpr float kReadable = 0.2f, kClearlyLarger = 1.25f;
  const float scale = canvas.Scale();
  const Placement& placement = canvas.placement();
  // On its first drawing, or the first after OnDisable, there is no earlier frame to compare with.
  // A label at the screen's own scale then counts as resting.
  const bool is_new = last_scale_ == 0 && IsSame(scale, TheScreen().Scale());
  const bool is_resting = is_new || (IsSame(scale, last_scale_) && placement.shift == last_place_ &&
                                     scale > kReadable * TheScreen().Scale());
  last_scale_ = scale;
  last_place_ = placement.shift;
  const float best = std::clamp(is_resting ? scale : std::max(scale, TheScreen().Scale()), 0.1f, 8.f);
  const bool is_right = painted_ && painted_colour_ == Ink() && painted_room_ == this->size();
  // With a picture painted at scale 2, a moving label is painted again beyond 2.5. One that
  // shrinks keeps its picture.
  const bool is_blurred = best > painted_scale_ * kClearlyLarger;
  if (!is_right || is_blurred || (is_resting && !IsSame(painted_scale_, best))) Paint(best);

  const Vec2 low = corner - Vec2{painted_border_, painted_->size.y - painted_border_};
  Vec2 shift;
  // Moves the picture onto whole pixels, so that it isn't blurred by filtering. The difference for
  // y has the opposite sign because pixels count downwards: at scale 2, a pixel.y of 20.3 moves it
  // up by 0.15 units.
  if (is_resting && IsSame(painted_scale_, scale) && placement.right.y == 0 && placement.right.x > 0) {
    const Vec2 pixel = placement * low;
    shift = {(std::round(pixel.x) - pixel.x) / scale, (pixel.y - std::round(pixel.y)) / scale};
  }
  // The colours are already in the picture, so the tint adds just the alpha.
  canvas.Add(*painted_, {low.x + shift.x, low.y + shift.y, painted_->size.x, painted_->size.y},
             {1, 1, 1, colour().a});
}

}  // namespace engine
