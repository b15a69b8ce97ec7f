/*
 * Draws a band as one four-cornered shape per segment, stretching the picture over the whole
 * length. Draw first measures the length, then walks the points, handing each segment's end edge
 * on as the start of the next, so that no gaps open at the bends.
 */
#include "engine/draw/line.h"

#include <algorithm>
#include <array>

#include "engine/draw/canvas.h"
#include "engine/object/description.h"

namespace engine {

ELEMENT("line", Line)

void Line::Describe(Description& d) {
  Widget::Describe(d);
  d.Fields<&Line::width_, &Line::picture_>();
}

void Line::Draw(Canvas& canvas) {
  const PicturePtr picture = picture_ ? picture_ : FindPicture("white");
  const Picture::Part* part =
      picture ? Canvas::Choose(*picture, canvas.Scale() * width_ / picture->size.y) : nullptr;
  if (!part || points_.size() < 2) return;
  const Rect& pixels = part->pixels;

  float length = 0;
  for (size_t i = 1; i < points_.size(); ++i) length += (points_[i] - points_[i - 1]).Length();
  // Guards the divisions by length below, for example if all points coincide.
  if (length <= 0) return;

  // Adjacent segments share their corners, halfway between their directions.
  const auto across = [&](size_t from, size_t to) {
    const Vec2 way = points_[to] - points_[from];
    const float l = way.Length();
    return l > 0 ? Vec2{-way.y / l, way.x / l} : Vec2{};
  };
  const auto side = [&](size_t i) {
    const Vec2 before = across(i > 0 ? i - 1 : 0, i > 0 ? i : 1);
    const Vec2 after = i + 1 < points_.size() ? across(i, i + 1) : before;
    const Vec2 both = before + after;
    const float share = both.x * before.x + both.y * before.y;  // 2: straight on, 0: turns back
    // For width 8, going right and then down gives `both` = (1, 1), share 1 and an offset of (4,
    // 4), the exact corner. The minimum of 0.5 limits the spike at sharp turns.
    return both * (width_ / 2 / std::max(share, 0.5f));
  };
  float done = 0;
  Vec2 edge = side(0);
  for (size_t i = 1; i < points_.size(); ++i) {
    const Vec2 a = points_[i - 1], b = points_[i], next = side(i);
    // Segments 30 and 10 long get the first 75% and the last 25% of the picture.
    const float x = pixels.x + pixels.width * done / length;
    done += (b - a).Length();
    const float end = pixels.x + pixels.width * done / length;
    canvas.Add(*part,
               std::array{Corner{a + edge, {x, pixels.y}}, Corner{b + next, {end, pixels.y}},
                          Corner{b - next, {end, pixels.y + pixels.height}},
                          Corner{a - edge, {x, pixels.y + pixels.height}}},
               colour());
    edge = next;
  }
}

}  // namespace engine
