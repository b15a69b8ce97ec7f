/*
 * Plays skeleton animations and draws the posed parts as rectangles cut from one sheet per view.
 * On each frame the two movers step forward and refill their lists of posed parts, which Draw then
 * maps onto the sheet of the current view. A sheet is either found by name, handed in, or composed
 * in a Painting, which has to be finished before its picture counts as ready. The movers keep
 * plain pointers into the rigs; these stay valid because the rigs are held by a static variable.
 */
#include "engine/figure/figure.h"

#include <fmt/format.h>

#include <array>
#include <cmath>
#include <filesystem>
#include <utility>

#include "base/content.h"
#include "base/files.h"
#include "base/log.h"
#include "engine/draw/canvas.h"
#include "engine/object/description.h"

namespace engine {

namespace {

// Composed sheets have twice the rig's resolution, because the dressing room shows them larger.
constexpr float kFiner = 2;

// A missing file is read as empty text, which fails to parse, so it is logged like a malformed
// one. The empty rig returned then has no roots, which is why users of roots() check for that
// first.
std::shared_ptr<const Rig> ReadRig(const char* name) {
  const std::filesystem::path file = base::ContentFolder() / "share/figure" / name;
  std::string mistake;
  std::shared_ptr<const Rig> rig = Rig::Read(base::ReadFile(file).value_or(""), &mistake);
  if (!rig) base::LogError("can't read the skeleton of figures: {}: {}", file.string(), mistake);
  return rig ? rig : std::make_shared<const Rig>();
}

}  // namespace

// --- moving ---

bool Figure::Mover::Play(std::string_view animation, int times, float rate, std::function<void()> end) {
  // Looks the animation up before changing anything: with an unknown name the current one goes on
  // and keeps its `end`. Poses at once, so that the new animation shows before the next Step.
  const Rig::Animation* found = root_ ? root_->Find(animation) : nullptr;
  if (!found) return false;
  playing_ = found;
  name_ = animation;
  end_ = std::move(end);
  times_ = times == kAsStored ? found->plays : times;
  rate_ = rate;
  time_ = 0;
  is_playing_ = true;
  is_paused_ = false;
  Pose();
  return true;
}

// Keeps the time, so the animation goes on at the same moment. Freezing is lifted for one Pose,
// since the parts held until now belong to the previous skeleton.
void Figure::Mover::Use(const Rig::Root& root) {
  root_ = &root;
  playing_ = root.Find(name_);
  const bool was_frozen = std::exchange(is_frozen_, false);
  Pose();
  is_frozen_ = was_frozen;
}

void Figure::Mover::Step(float delta) {
  if (!is_playing_ || is_paused_ || !playing_) return;
  time_ += delta * rate_;
  const float length = playing_->length;
  // With length 2 and 3 rounds it is over at time 6; with 0 rounds it never is.
  const bool is_over = times_ > 0 && time_ >= length * static_cast<float>(times_);
  if (is_over) {
    time_ = length;
    // Must be cleared before Pose, which would otherwise wrap the time from the full length to 0
    // and show the first pose instead of the last.
    is_playing_ = false;
  }
  Pose();
  if (is_over) {
    // Taken out of the member before the call, so that the callback can start another animation
    // with an `end` of its own.
    if (const auto end = std::exchange(end_, nullptr)) end();
  }
}

void Figure::Mover::Pose() {
  if (is_frozen_ || !playing_) return;
  // Time 5 in an animation of length 2 is shown as 1. Length 0 is excluded, because fmod by 0
  // gives no number.
  const bool goes_round = is_playing_ && playing_->length > 0;
  root_->Pose(*playing_, goes_round ? std::fmod(time_, playing_->length) : time_, parts_);
}

// --- the figure ---

const Rig& Figure::TheRig(View view) {
  // Indexed by View, so front has to come first. Both are read at the first call.
  static const std::shared_ptr<const Rig> rigs[] = {ReadRig("front.json"), ReadRig("rear.json")};
  return *rigs[view];
}

ELEMENT("figure", Figure)

void Figure::Describe(Description& d) {
  Widget::Describe(d);
  d.Field<Figure>(
      "look",
      [](Figure& figure, std::string_view name, TextContext& context) {
        return ReadValue(fmt::format("figure/{}_front", name), figure.sheets_[Front], context) &&
               ReadValue(fmt::format("figure/{}_rear", name), figure.sheets_[Rear], context);
      },
      [](const Figure& from, Figure& to) {
        for (const View view : {Front, Rear}) to.sheets_[view] = from.sheets_[view];
        // The shadow has no field of its own, so it is copied along with the look.
        to.has_shadow_ = from.has_shadow_;
      });
  d.Field<Figure>(
      "view",
      [](Figure& figure, std::string_view text, TextContext& context) {
        const bool right = text == "front" || text == "rear";
        if (right) figure.SetView(text == "front" ? Front : Rear);
        if (!right) context.Mistake(fmt::format("\"{}\" is neither front nor rear", text));
        return right;
      },
      [](const Figure& from, Figure& to) { to.SetView(from.view_); });
  d.Field<Figure>(
      "play",
      [](Figure& figure, std::string_view animation, TextContext& context) {
        const bool found = figure.body_.Play(animation);
        // Only the body decides whether the animation is known; the eyes may lack it and then
        // continue theirs.
        if (found) figure.eyes_.Play(animation);
        if (!found) context.Mistake(fmt::format("no figure can \"{}\"", animation));
        return found;
      },
      [](const Figure& from, Figure& to) { to.Play(from.body_.animation()); });
  d.Field("flip", &Figure::is_mirrored_);
}

void Figure::OnCreate() {
  // Roots are told apart by position: the first is the body, the second the eyes. The eyes use
  // only the front skeleton.
  const auto& front = TheRig(Front).roots();
  if (!front.empty()) body_.Use(front[0]);
  if (front.size() > 1) eyes_.Use(front[1]);
  Play("stand");
}

void Figure::SetLook(std::string_view name) {
  sheets_[Front] = FindPicture(fmt::format("figure/{}_front", name));
  sheets_[Rear] = FindPicture(fmt::format("figure/{}_rear", name));
}

void Figure::SetSheet(View view, PicturePtr sheet) {
  sheets_[view] = std::move(sheet);
  // Drops the composed sheet, so that a later PaintPart begins a new one instead of painting on
  // one that is no longer shown.
  paintings_[view] = nullptr;
}

Painting& Figure::Paint(View view) {
  const Vec2 size = TheRig(view).sheet_size(), pixels = size * kFiner;
  paintings_[view] = std::make_unique<Painting>(static_cast<int>(pixels.x), static_cast<int>(pixels.y), size);
  sheets_[view] = paintings_[view]->picture();
  return *paintings_[view];
}

// The cell gives only the corner; the extent is that of the part's own picture, so a larger part
// reaches beyond its cell. A cell at x 10 is painted from pixel 20. The first part starts the
// sheet if there is none.
void Figure::PaintPart(View view, std::string_view cell, PicturePtr part) {
  const Rect* place = TheRig(view).Cell(cell);
  if (!place || !part) return;
  Painting& painting = paintings_[view] ? *paintings_[view] : Paint(view);
  const Vec2 size = part->size;
  painting.Paint(std::move(part), {place->x * kFiner, place->y * kFiner, size.x * kFiner, size.y * kFiner});
}

// A view without a painting counts as painted, but a view without a sheet is never ready.
bool Figure::IsReady() {
  const bool is_painted = !paintings_[view_] || paintings_[view_]->Finish();
  return is_painted && sheets_[view_] && sheets_[view_]->IsReady();
}

void Figure::SetView(View view) {
  if (view == view_) return;
  view_ = view;
  const auto& roots = TheRig(view).roots();
  // The eyes aren't switched, as they are drawn only from the front.
  if (!roots.empty()) body_.Use(roots[0]);
}

void Figure::Play(std::string_view animation, int times, float rate) {
  body_.Play(animation, times, rate);
  eyes_.Play(animation, times, rate);
}

void Figure::OnFrame(float delta) {
  body_.Step(delta);
  eyes_.Step(delta);
}

void Figure::Draw(Canvas& canvas) {
  if (!canvas.Sees(Box())) return;
  if (paintings_[view_]) paintings_[view_]->Finish();
  DrawParts(canvas, body_.parts_);
  // After the body, so that the eyes lie on top of the face.
  if (view_ == Front) DrawParts(canvas, eyes_.parts_);
}

void Figure::DrawParts(Canvas& canvas, const std::vector<PosedPart>& parts) {
  const PicturePtr& sheet = sheets_[view_];
  if (!sheet) return;
  // In the rig's sheet two pixels are one unit; a painted sheet may have a higher resolution.
  const Vec2 rig = TheRig(view_).sheet_size();
  // A smaller person's sheet is smaller than the rig's. Keep the soles on the floor, or the body on its seat.
  const float person = sheet->size.x / rig.x;
  // With base 80 and a person of 0.75, this is 20: a point at -80 shrinks to -60 and is moved down
  // to -80 again.
  const float down = body_.playing_ ? body_.playing_->base * (1 - person) : 0;
  const Picture::Part* part = Canvas::Choose(*sheet, canvas.Scale() / 2);
  if (!part) return;
  // Pixels of the chosen picture per pixel of the rig: 2 for a sheet of 1024 where the rig has
  // 512.
  const Vec2 finer{part->pixels.width / rig.x, part->pixels.height / rig.y};
  const Vec2 corner{part->pixels.x, part->pixels.y};

  const auto shrink = [](const Rect& r, Vec2 by) {
    return Rect{r.x + by.x, r.y + by.y, r.width - 2 * by.x, r.height - 2 * by.y};
  };
  // Parts are adjacent on the sheet: leave out half a pixel, so that they don't bleed into each other.
  const Vec2 half{0.5f / finer.x, 0.5f / finer.y};

  for (const PosedPart& posed : parts) {
    if (posed.alpha <= 0 || (!has_shadow_ && posed.name == "Shadow")) continue;
    const Rect area = shrink(posed.area, half);
    // Trims the box by the same share as the area, converted from pixels to units, so that the
    // picture isn't stretched. The width of the area isn't 0, because the rig lists only parts
    // with a positive width for drawing.
    const Rect box = shrink(posed.box, half * (posed.box.width / posed.area.width));
    const auto place = [&](float x, float y) {
      // Shrinks towards the figure's origin and shifts to the floor first; mirroring then only
      // negates x.
      const Vec2 at = (posed.place * Vec3{x, y}).xy() * person - Vec2{0, down};
      return is_mirrored_ ? Vec2{-at.x, at.y} : at;
    };
    const auto from = [&](float x, float y) { return corner + Vec2{x, y} * finer; };
    // Only the sides of the picture are swapped here; the box was already laid out for the flipped
    // part when the rig was read.
    const float left = posed.flipped ? area.x + area.width : area.x;
    const float right = posed.flipped ? area.x : area.x + area.width;
    Colour tint = colour();
    tint.a *= posed.alpha;
    // Heights count upwards in the box but downwards on the sheet, so the box's upper edge takes
    // the area's smaller y.
    canvas.Add(*part,
               std::array{Corner{place(box.x, box.y + box.height), from(left, area.y)},
                          Corner{place(box.x + box.width, box.y + box.height), from(right, area.y)},
                          Corner{place(box.x + box.width, box.y), from(right, area.y + area.height)},
                          Corner{place(box.x, box.y), from(left, area.y + area.height)}},
               tint);
  }
}

}  // namespace engine
