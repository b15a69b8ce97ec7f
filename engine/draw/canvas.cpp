/*
 * Cuts convex shapes along lines and turns pictures or pieces of sheets into tinted corners in
 * pixels. Add picks a version of the picture, places its corners with the current Placement, tests
 * them against the current clip, cuts them if a panel limits drawing, and appends what is left to
 * shapes_. Begin and Place set the state that this reads, so they have to come before drawing. The
 * canvas keeps just a pointer to the clip, which must outlive its use.
 */
#include "engine/draw/canvas.h"

#include <algorithm>
#include <array>
#include <cmath>
#include <utility>

namespace engine {
namespace {

// Cuts a convex shape along a line. `side` returns a corner's distance from the line, which is negative on
// the side that is cut off; `between` interpolates a corner between two others. A corner on the line stays a
// single one: some graphics drivers don't draw shapes that have a corner twice.
template <typename T, typename Side, typename Between>
void CutShape(std::vector<T>& shape, Side side, Between between) {
  // The swap at the end gives this buffer's memory to the shape and keeps the old one for the next
  // call, so repeated cuts rarely allocate.
  static thread_local std::vector<T> kept;
  kept.clear();
  for (size_t i = 0; i < shape.size(); ++i) {
    const T &from = shape[i], &to = shape[(i + 1) % shape.size()];
    const float a = side(from), b = side(to);
    if (a >= 0) kept.push_back(from);
    // The new corner divides the edge in the ratio of the distances: with a = 3 and b = -1 it lies
    // 3/4 of the way to `to`. The tests are strict, so a corner on the line adds no crossing.
    if ((a < 0 && b > 0) || (a > 0 && b < 0)) kept.push_back(between(from, to, a / (a - b)));
  }
  std::swap(shape, kept);
}

float Mix(float a, float b, float share) {
  return a + (b - a) * share;
}
Uint8 Mix(Uint8 a, Uint8 b, float share) {
  return static_cast<Uint8>(Mix(static_cast<float>(a), static_cast<float>(b), share) + 0.5f);
}

SDL_Vertex Between(const SDL_Vertex& a, const SDL_Vertex& b, float share) {
  return {{Mix(a.position.x, b.position.x, share), Mix(a.position.y, b.position.y, share)},
          {Mix(a.color.r, b.color.r, share), Mix(a.color.g, b.color.g, share),
           Mix(a.color.b, b.color.b, share), Mix(a.color.a, b.color.a, share)},
          {Mix(a.tex_coord.x, b.tex_coord.x, share), Mix(a.tex_coord.y, b.tex_coord.y, share)}};
}

// Positive if b points to the left of a, with y up. For a fixed a it is proportional to the
// distance from the line along a, which is enough for CutShape: that needs the sign and a ratio.
float Cross(Vec2 a, Vec2 b) {
  return a.x * b.y - a.y * b.x;
}

// Multiplies before clamping and rounds to nearest: {1, 0.5, 0} with alpha 0.5 becomes 128, 64, 0,
// 128.
SDL_Color Premultiplied(Colour c) {
  const auto byte = [](float value) { return static_cast<Uint8>(std::clamp(value, 0.f, 1.f) * 255 + 0.5f); };
  return {byte(c.r * c.a), byte(c.g * c.a), byte(c.b * c.a), byte(c.a)};
}

struct Bounds {
  // Starts inside out, so that the first Add sets both ends and bounds without a corner meet no
  // clip.
  Vec2 low{1e9f, 1e9f}, high{-1e9f, -1e9f};
  void Add(Vec2 p) {
    low = {std::min(low.x, p.x), std::min(low.y, p.y)};
    high = {std::max(high.x, p.x), std::max(high.y, p.y)};
  }
  bool Meets(const Clip& clip) const {
    return high.x > clip.low.x && high.y > clip.low.y && low.x < clip.high.x && low.y < clip.high.y;
  }
  bool Cover(const Clip& clip) const {
    return low.x <= clip.low.x && low.y <= clip.low.y && high.x >= clip.high.x && high.y >= clip.high.y;
  }
  // True if the shape is an axis-aligned box.
  bool AreFilledBy(std::span<const SDL_Vertex> shape) const {
    return shape.size() == 4 && std::ranges::all_of(shape, [this](const SDL_Vertex& corner) {
             const auto [x, y] = corner.position;
             return (x == low.x || x == high.x) && (y == low.y || y == high.y);
           });
  }
  bool IsInside(const Clip& clip) const {
    return low.x >= clip.low.x && low.y >= clip.low.y && high.x <= clip.high.x && high.y <= clip.high.y;
  }
};

std::array<Vec2, 4> CornersOf(const Rect& box, const Placement& placement) {
  return {placement * Vec2{box.x, box.y}, placement * Vec2{box.x + box.width, box.y},
          placement * Vec2{box.x + box.width, box.y + box.height},
          placement * Vec2{box.x, box.y + box.height}};
}

}  // namespace

Clip Clip::Whole(Vec2 size) {
  return {{{0, 0}, {size.x, 0}, size, {0, size.y}}, {0, 0}, size};
}

void Clip::Narrow(const Rect& box, const Placement& placement) {
  std::array<Vec2, 4> cut = CornersOf(box, placement);
  // The cuts below keep the left side of each edge. A placement with y down turns the box's
  // direction round, as the default one does with a cross product of -1, while a mirrored one
  // doesn't. Without this the cuts would keep the outside.
  if (Cross(placement.right, placement.up) < 0) std::ranges::reverse(cut);
  for (size_t i = 0; i < 4; ++i) {
    const Vec2 a = cut[i], along = cut[(i + 1) % 4] - a;
    CutShape(
        corners, [&](Vec2 c) { return Cross(along, c - a); },
        [](Vec2 from, Vec2 to, float share) { return from + (to - from) * share; });
  }
  // If the cuts leave nothing, these bounds stay inside out, and Meets then rejects whatever is
  // drawn.
  Bounds bounds;
  for (const Vec2 c : corners) bounds.Add(c);
  low = bounds.low;
  high = bounds.high;
  by_panel = true;
  const auto is_upright = [](Vec2 v) { return std::abs(v.x) < 1e-4f || std::abs(v.y) < 1e-4f; };
  is_box = is_box && is_upright(placement.right) && is_upright(placement.up);
}

bool Clip::Contains(Vec2 pixel) const {
  // Without corners, the loop would find no edge to fail and the result would be true.
  if (corners.empty()) return false;
  for (size_t i = 0; i < corners.size(); ++i) {
    const Vec2 a = corners[i];
    if (Cross(corners[(i + 1) % corners.size()] - a, pixel - a) < 0) return false;
  }
  return true;
}

void CutOff(std::vector<Corner>& shape, Vec2 a, Vec2 b) {
  CutShape(
      shape, [&](const Corner& c) { return Cross(b - a, c.at - a); },
      [](const Corner& from, const Corner& to, float share) {
        return Corner{from.at + (to.at - from.at) * share, from.from + (to.from - from.from) * share,
                      Mix(from.alpha, to.alpha, share)};
      });
}

void Canvas::Place(const Placement& placement, float alpha) {
  placement_ = placement;
  alpha_ = alpha;
  scale_ = std::max(placement.right.Length(), placement.up.Length());
}

const Picture::Part* Canvas::Choose(const Picture& picture, float scale) {
  size_t best = 0;
  // Moves on while the next version still has enough pixels, which relies on an order from wide to
  // narrow. For 100 units at scale 2, widths of 400, 200 and 100 give 200, because 100 is less
  // than 198.
  while (best + 1 < picture.parts.size() &&
         picture.parts[best + 1].pixels.width >= picture.size.x * scale * 0.99f) {
    ++best;
  }
  if (best < picture.parts.size() && picture.parts[best].sheet->IsReady()) return &picture.parts[best];
  const auto other = std::ranges::find_if(picture.parts, [](const auto& p) { return p.sheet->IsLoaded(); });
  return other == picture.parts.end() ? nullptr : &*other;
}

void Canvas::Add(const Picture& picture, const Rect& box, Colour tint) {
  const float stretch = std::max(box.width / picture.size.x, box.height / picture.size.y);
  const Picture::Part* part = Choose(picture, scale_ * stretch);
  if (!part) return;
  // `ink` holds fractions of the picture, and just that part is drawn. With ink.x = 0.25 and
  // ink.width = 0.5, a box from 10 to 50 is covered from 20 to 40. `1 - down` converts to y up.
  const auto corner = [&](float x, float y) {
    const float right = picture.ink.x + picture.ink.width * x, down = picture.ink.y + picture.ink.height * y;
    const Rect& pixels = part->pixels;
    return Corner{{box.x + box.width * right, box.y + box.height * (1 - down)},
                  {pixels.x + pixels.width * right, pixels.y + pixels.height * down}};
  };
  Add(*part, std::array{corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)}, tint);
}

void Canvas::Add(const Picture::Part& part, std::span<const Corner> shape, Colour tint) {
  if (!part.sheet->IsReady() || shape.size() < 3) return;
  const Vec2 pixel{1 / static_cast<float>(part.sheet->width()), 1 / static_cast<float>(part.sheet->height())};
  tint.a *= alpha_;
  const SDL_Color full = Premultiplied(tint);
  shape_.clear();
  for (const Corner& corner : shape) {
    const Vec2 at = placement_ * corner.at;
    const SDL_Color mine =
        corner.alpha == 1 ? full : Premultiplied({tint.r, tint.g, tint.b, tint.a * corner.alpha});
    // If rounding puts a corner slightly outside the picture, SDL drops everything drawn with it.
    const SDL_FPoint from{std::clamp(corner.from.x * pixel.x, 0.f, 1.f),
                          std::clamp(corner.from.y * pixel.y, 0.f, 1.f)};
    shape_.push_back({{at.x, at.y}, mine, from});
  }
  Bounds bounds;
  for (const SDL_Vertex& corner : shape_) bounds.Add({corner.position.x, corner.position.y});
  if (!bounds.Meets(*clip_)) return;
  // Cutting can be skipped only if the clip is an upright box: for a turned clip, lying within its
  // bounds doesn't prove that the shape lies within its corners.
  if (clip_->by_panel && !(clip_->is_box && bounds.IsInside(*clip_))) CutToClip(shape_);
  const auto is_solid = [](const SDL_Vertex& corner) { return corner.color.a == 255; };
  const bool is_opaque = part.sheet->is_opaque() && std::ranges::all_of(shape_, is_solid);
  // An opaque shape that fills the window hides everything below it.
  if (is_opaque && !clip_->by_panel && bounds.AreFilledBy(shape_) && bounds.Cover(*clip_)) shapes_.Clear();
  // Cutting may have removed the whole shape even though the bounds met.
  if (shape_.size() >= 3) shapes_.Add(*part.sheet, is_opaque, shape_);
}

bool Canvas::Sees(const Rect& box) const {
  Bounds bounds;
  // Compares bounds only, so a turned box can count as seen when just its bounds reach the clip.
  for (const Vec2 corner : CornersOf(box, placement_)) bounds.Add(corner);
  return bounds.Meets(*clip_);
}

void Canvas::CutToClip(std::vector<SDL_Vertex>& shape) const {
  const std::vector<Vec2>& corners = clip_->corners;
  for (size_t i = 0; i < corners.size(); ++i) {
    const Vec2 a = corners[i], along = corners[(i + 1) % corners.size()] - a;
    CutShape(
        shape,
        [&](const SDL_Vertex& c) {
          return Cross(along, Vec2{c.position.x, c.position.y} - a);
        },
        Between);
  }
}

}  // namespace engine
