/*
 * Draws a picture into a box, with unstretched margins, rounded corners and partial filling.
 * Sprite::Draw cuts the width and height into up to three strips each, and every pair of strips
 * makes a cell that maps screen positions to sheet pixels. A whole picture is sent cell by cell as
 * plain rectangles. Otherwise the outline is first built as convex pieces, cut to the filled
 * share, and then cut again by the cells. Screen y grows upwards, but rows and sheet pixels count
 * from the top.
 */
#include "engine/draw/sprite.h"

#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <cmath>
#include <numbers>
#include <vector>

#include "engine/draw/canvas.h"
#include "engine/object/description.h"

namespace engine {
namespace {

using Shape = std::vector<Corner>;

// A column or row of a stretched picture: its start and end in the box and in the picture, as shares from the
// left or the top.
struct Strip {
  float from, to;
  // In a flipped strip picture_from is the greater one.
  float picture_from, picture_to;
};
struct Strips {
  // At most two edges and the middle; `count` is smaller if some are empty or transparent.
  std::array<Strip, 3> strips;
  size_t count = 0;
  const Strip* begin() const { return strips.data(); }
  const Strip* end() const { return strips.data() + count; }
};

// Returns the part of the strip between two shares of the picture.
Strip Crop(const Strip& s, float low, float high) {
  low = std::max(low, s.picture_from);
  high = std::min(high, s.picture_to);
  // Box share per picture share. If 0.4 to 0.6 of the picture fills 0.2 to 0.8 of the box, this is
  // 3, and cropping at 0.5 moves the start to 0.5. A strip wholly outside the limits comes back
  // with its end before its start, which Cut discards.
  const float stretch = (s.to - s.from) / (s.picture_to - s.picture_from);
  return {s.from + (low - s.picture_from) * stretch, s.from + (high - s.picture_from) * stretch, low, high};
}

// Divides a stretched picture into columns or rows. The edges keep their size, or shrink evenly if there is
// no room. Transparent parts are left out.
Strips Cut(float size, float natural, float first, float last, float ink, float ink_end, bool flip) {
  const float edges = first + last;
  // Turns units into shares of the box. With size 200, natural size 100 and edges of 20, a and b
  // are 0.1 and 0.9, but pa and pb 0.2 and 0.8. With size 20 the edges shrink to half, a and b
  // meet at 0.5, and the middle is left out.
  const float shrink = std::min(1.f, size / edges) / size;
  float a = first * shrink, b = 1 - last * shrink, pa = first / natural, pb = 1 - last / natural;
  // Without margins, or at about natural size, one strip does for all. Both assignments belong to
  // the condition.
  if (edges <= 0 || std::abs(size - natural) < 0.5f) a = pa = 0, b = pb = 1;
  Strips strips;
  for (const Strip& whole : {Strip{0, a, 0, pa}, Strip{a, b, pa, pb}, Strip{b, 1, pb, 1}}) {
    if (whole.to <= whole.from) continue;
    const Strip s = Crop(whole, ink, ink_end);
    if (s.to <= s.from) continue;
    // Mirrors the place in the box and swaps the ends in the picture: 0 to 0.1 showing 0 to 0.2
    // becomes 0.9 to 1 showing 0.2 to 0.
    strips.strips[strips.count++] = flip ? Strip{1 - s.to, 1 - s.from, s.picture_to, s.picture_from} : s;
  }
  return strips;
}

// A cell of a stretched picture: a box on the screen and the part of the sheet it shows.
struct Cell {
  // Rows are counted from the top, so the lower corner of the box belongs to the end of the row.
  Cell(const Rect& box, const Strip& column, const Strip& row, const Rect& pixels)
      : low{box.x + box.width * column.from, box.y + box.height * (1 - row.to)},
        high{box.x + box.width * column.to, box.y + box.height * (1 - row.from)},
        from_low{pixels.x + pixels.width * column.picture_from, pixels.y + pixels.height * row.picture_to},
        from_high{pixels.x + pixels.width * column.picture_to, pixels.y + pixels.height * row.picture_from} {}

  // Linear, so it also holds for positions outside the cell. For flipped cells from_high lies
  // before from_low, and the difference is negative.
  Vec2 From(Vec2 at) const {
    return from_low + (from_high - from_low) *
                          Vec2{(at.x - low.x) / (high.x - low.x), (at.y - low.y) / (high.y - low.y)};
  }

  // Goes round the cell counterclockwise, so that the part to keep lies left of each line, as in
  // the cuts of Filled.
  void CutOut(Shape& shape) const {
    CutOff(shape, low, {high.x, low.y});
    CutOff(shape, {high.x, low.y}, high);
    CutOff(shape, high, {low.x, high.y});
    CutOff(shape, {low.x, high.y}, low);
  }

  Vec2 low, high;
  Vec2 from_low, from_high;
};

// Counterclockwise from the lower left. The positions in the sheet stay empty until Draw sets them
// with Cell::From.
Shape BoxShape(Vec2 low, Vec2 high) {
  return {{low, {}}, {{high.x, low.y}, {}}, {high, {}}, {{low.x, high.y}, {}}};
}

// A box with rounded corners and an antialiased edge `soft` wide, split into convex pieces.
std::vector<Shape> RoundedBox(const Rect& box, float radius, float soft) {
  constexpr int kSteps = 10;  // per corner
  // A larger radius would make opposite corners overlap.
  radius = std::min({radius, box.width / 2, box.height / 2});
  Shape inner, outer;
  for (int corner = 0; corner < 4; ++corner) {
    // Corners run counterclockwise from the top right, each a quarter turn: corner 1, step 5 is at
    // 135 degrees.
    const bool is_right = corner == 0 || corner == 3, is_top = corner < 2;
    const Vec2 middle{is_right ? box.x + box.width - radius : box.x + radius,
                      is_top ? box.y + box.height - radius : box.y + radius};
    for (int step = 0; step <= kSteps; ++step) {
      const float angle =
          (static_cast<float>(corner) + static_cast<float>(step) / kSteps) * std::numbers::pi_v<float> / 2;
      const Vec2 way{std::cos(angle), std::sin(angle)};
      // If the radius is smaller than the soft edge, the inner corner shrinks to a point instead
      // of turning inside out.
      inner.push_back({middle + way * std::max(radius - soft, 0.f), {}});
      outer.push_back({middle + way * radius, {}, 0});
    }
  }
  std::vector<Shape> pieces{inner};
  for (size_t i = 0; i < inner.size(); ++i) {
    // Wraps around to close the ring. The quads between the last step of one corner and the first
    // of the next form the straight sides.
    const size_t next = (i + 1) % inner.size();
    pieces.push_back({inner[i], outer[i], outer[next], inner[next]});
  }
  return pieces;
}

// Cuts the pieces to the filled share of the box.
std::vector<Shape> Filled(std::vector<Shape> pieces, const Rect& box, float share, Sprite::From from) {
  const Vec2 middle = box.Center();
  // Keeps the part between two hands of a clock, clockwise and at most half a turn apart.
  const auto keep = [&](std::vector<Shape> all, Vec2 first, Vec2 second) {
    for (Shape& shape : all) {
      CutOff(shape, middle + first, middle);
      CutOff(shape, middle, middle + second);
    }
    return all;
  };
  // Moves the pieces out, so it can be used just once per call. The kept part lies left of the
  // direction `along`: From::Right with share 0.25 and width 100 cuts at 75 and goes down, which
  // keeps the right quarter.
  const auto cut = [&](Vec2 a, Vec2 along) {
    for (Shape& shape : pieces) CutOff(shape, a, a + along);
    return std::move(pieces);
  };
  switch (from) {
    case Sprite::From::Left:
      return cut({box.x + box.width * share, 0}, {0, 1});
    case Sprite::From::Right:
      return cut({box.x + box.width * (1 - share), 0}, {0, -1});
    case Sprite::From::Top:
      return cut({0, box.y + box.height * (1 - share)}, {1, 0});
    case Sprite::From::Bottom:
      return cut({0, box.y + box.height * share}, {-1, 0});
    case Sprite::From::Clock:
      break;
  }
  const float angle = share * 2 * std::numbers::pi_v<float>;
  // Sine and cosine are swapped compared to the usual angle, so it starts at the top and runs
  // clockwise: share 0.25 points right, 0.75 left.
  const Vec2 up{0, 1}, down{0, -1}, hand{std::sin(angle), std::cos(angle)};
  if (share <= 0.5f) return keep(std::move(pieces), up, hand);
  // Two cuts can't leave more than half a turn, so a larger pie is the right half plus the rest.
  // The rest must be taken from a copy first, because the next line moves the pieces away.
  std::vector<Shape> rest = keep(pieces, down, hand);
  pieces = keep(std::move(pieces), up, down);
  pieces.insert(pieces.end(), rest.begin(), rest.end());
  return pieces;
}

}  // namespace

ELEMENT("sprite", Sprite)
ELEMENT("texture", Texture)

void Sprite::Describe(Description& d) {
  Widget::Describe(d);
  d.Field<Sprite>(
      "picture",
      [](Sprite& sprite, std::string_view name, TextContext& context) {
        if (!ReadValue(name, sprite.picture_, context)) return false;
        // Kept along with the picture, so that SetPicture can recognise the name later.
        sprite.name_ = name;
        return true;
      },
      [](const Sprite& from, Sprite& to) { to.picture_ = from.picture_, to.name_ = from.name_; });
  d.Field("lit", &Sprite::lit_picture_);
  d.Field("is lit", &Sprite::is_lit_);
  d.Field<Sprite>(
      "flip",
      [](Sprite& sprite, std::string_view text, TextContext& context) {
        if (text != "x" && text != "y" && text != "xy") {
          context.Mistake(fmt::format("\"{}\" is neither x nor y nor xy", text));
          return false;
        }
        // Only three texts get here, so the first and last letters decide: "xy" sets both.
        sprite.SetFlip(text.starts_with('x'), text.ends_with('y'));
        return true;
      },
      [](const Sprite& from, Sprite& to) { to.SetFlip(from.flip_x_, from.flip_y_); });
  d.Fields<&Sprite::fill_, &Sprite::from_, &Sprite::round_, &Sprite::keep_>();
}

void Sprite::SetPicture(std::string_view name) {
  if (name == name_) return;
  name_ = name;
  picture_ = name.empty() ? nullptr : FindPicture(name);
}

void Sprite::SetPicture(PicturePtr picture) {
  // With the old name left in place, setting that name again would return early and keep this
  // picture.
  name_.clear();
  picture_ = std::move(picture);
}

Vec2 Sprite::NaturalSize() const {
  return Shown() ? Shown()->size : Vec2{};
}

// With keep_ it needs a shown picture, which Draw checks first. A picture of 50 x 50 in a box of
// 200 x 100 gets scale 2 and is centred as 100 x 100.
Rect Sprite::PictureBox() const {
  const Rect box = Box();
  if (!keep_) return box;
  const Vec2 natural = Shown()->size;
  const float scale = std::min(box.width / natural.x, box.height / natural.y);
  const Vec2 size = natural * scale, middle = box.Center();
  return {middle.x - size.x / 2, middle.y - size.y / 2, size.x, size.y};
}

void Sprite::Draw(Canvas& canvas) {
  const PicturePtr& picture = Shown();
  if (!picture || fill_ <= 0) return;
  const Rect box = PictureBox();
  if (box.width <= 0 || box.height <= 0 || !canvas.Sees(box)) return;
  const Vec2 natural = picture->size;
  const Margins& m = picture->margins;
  const Rect& ink = picture->ink;
  const Strips columns = Cut(box.width, natural.x, m.left, m.right, ink.x, ink.x + ink.width, flip_x_);
  const Strips rows = Cut(box.height, natural.y, m.top, m.bottom, ink.y, ink.y + ink.height, flip_y_);
  const bool keeps_edges = columns.count > 1 || rows.count > 1;
  // Tells Choose how much the picture is enlarged. Unstretched edges count as 1; otherwise the
  // larger ratio decides, so 100 x 100 drawn as 200 x 100 counts as 2.
  const float stretch = keeps_edges ? 1 : std::max(box.width / natural.x, box.height / natural.y);
  const Picture::Part* part = Canvas::Choose(*picture, canvas.Scale() * stretch);
  if (!part) return;

  const bool is_whole = fill_ >= 1 && round_ <= 0;
  std::vector<Shape> pieces;
  if (!is_whole) {
    const Vec2 high{box.x + box.width, box.y + box.height};
    if (round_ > 0) {
      pieces = RoundedBox(box, round_, 1 / canvas.Scale());
    } else {
      pieces.push_back(BoxShape({box.x, box.y}, high));
    }
    if (fill_ < 1) pieces = Filled(std::move(pieces), box, fill_, from_);
  }
  for (const Strip& row : rows) {
    for (const Strip& column : columns) {
      const Cell cell(box, column, row, part->pixels);
      if (is_whole) {
        canvas.Add(*part,
                   std::array{Corner{cell.low, cell.from_low},
                              Corner{{cell.high.x, cell.low.y}, {cell.from_high.x, cell.from_low.y}},
                              Corner{cell.high, cell.from_high},
                              Corner{{cell.low.x, cell.high.y}, {cell.from_low.x, cell.from_high.y}}},
                   colour() * shade_);
        continue;
      }
      // A copy, because each cell cuts the same pieces differently.
      for (Shape shape : pieces) {
        // Cells stretch differently, so a piece must be cut to its cell before From is applied. A
        // single cell needs no cut, as its mapping continues over the whole box.
        if (keeps_edges) cell.CutOut(shape);
        for (Corner& corner : shape) corner.from = cell.From(corner.at);
        canvas.Add(*part, shape, colour() * shade_);
      }
    }
  }
}

}  // namespace engine
