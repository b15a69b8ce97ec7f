#include "game/cafe_map/cafe_camera.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/draw/camera.h"
#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/object/easing.h"
#include "engine/ui/layouts.h"
#include "engine/ui/touches.h"
#include "game/uikit/windows/window_panel.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

constexpr float kNearest = 0.5f, kFarthest = 2;
constexpr float kFarthestBehindCover = 3;  // the largest café fits into the frame of a photo
constexpr float kGlide = 0.9f;             // share of the movement that is left after a frame
constexpr float kPinchRate = 0.0002f;      // in each frame, for each unit between the fingers
constexpr float kWheelRate = 0.05f;        // for each notch
constexpr float kWheelGlide = 0.3f;
constexpr float kFocusSeconds = 0.5f;

// The front corner's square on the map, and how far it is below the centre of the screen in the layout edit.
constexpr float kFrontSquare = -567.5f, kAboveTheList = 131;

float GlideOn(float value, float part, float least) {
  value *= part;
  return std::abs(value) < least ? 0 : value;
}

// Limits one axis of the view to the map, or centres it if the view is larger than the map.
float Between(float place, float low, float high, float half) {
  if (high < half) return 0;
  const auto [first, last] = std::minmax(low + half, high - half);
  return std::clamp(place, first, last);
}

}  // namespace

COMPONENT(CafeCamera)

void CafeCamera::Init(Vec2 left_up, Vec2 right_down) {
  left_up_ = left_up;
  right_down_ = right_down;
  Look(object().position().xy(), ViewSize());
}

float CafeCamera::ViewSize() const {
  return PartOf<Camera>(object()).height() / Screen::kDesign.y;
}

void CafeCamera::OnFrame(float) {
  if (left_up_ == right_down_) return;  // the town isn't loaded yet
  // If the window's shape has changed, bring the view back within the map.
  if (std::exchange(area_, TheScreen().Area()) != TheScreen().Area()) {
    Look(object().position().xy(), ViewSize());
  }
  if (CameraHeld::Exists() || WindowPanel::OpenCount() > 0 || state::Tutorials::IsRunning() ||
      focus_.IsRunning()) {
    fingers_.clear();
    move_ = {};
    zoom_ = 0;
    return;
  }
  ReadFingers();
  if (move_ == Vec2{} && zoom_ == 0) return;
  Look(object().position().xy() + move_, ViewSize() + zoom_);
  // The object under the finger moves along with it, and would take the touch for a tap.
  if (!fingers_.empty()) TheTouches().GiveUpClicks();
}

// --- fingers ---

void CafeCamera::ReadFingers() {
  bool is_new = false;
  for (const Touch& touch : TheInput().touches()) {
    if (touch.phase == Touch::Phase::Began && IsOnMap(touch.position)) {
      fingers_.push_back(touch.finger);
      is_new = true;
    }
  }
  std::erase_if(fingers_, [](int finger) {
    const Touch* touch = TheInput().Find(finger);
    return !touch || touch->phase == Touch::Phase::Ended || touch->phase == Touch::Phase::Cancelled;
  });

  if (fingers_.size() >= 2) {
    move_ = {};
    Pinch(*TheInput().Find(fingers_[0]), *TheInput().Find(fingers_[1]), is_new);
    return;
  }
  const float notches = IsOnMap(TheInput().mouse()) ? TheInput().wheel() : 0;
  zoom_ = notches != 0 ? -kWheelRate * notches : GlideOn(zoom_, kWheelGlide, 0.001f);
  if (fingers_.empty()) {
    move_ = {GlideOn(move_.x, kGlide, 0.1f), GlideOn(move_.y, kGlide, 0.1f)};
  } else {
    move_ = TheInput().Find(fingers_[0])->delta * (-1 / PartOf<Camera>(object()).view().scale);
  }
}

// The more the distance of the fingers has changed since they came or last rested, the faster it zooms.
void CafeCamera::Pinch(const Touch& one, const Touch& other, bool is_new) {
  const float apart = (one.position - other.position).Length() / TheScreen().Scale();
  if (is_new) {
    pinched_from_ = apart;
  } else if (one.delta != Vec2{} || other.delta != Vec2{}) {
    zoom_ = (pinched_from_ - apart) * kPinchRate;
  } else {
    pinched_from_ = apart;
    zoom_ *= 0.5f;
  }
}

bool CafeCamera::IsOnMap(Vec2 pixel) const {
  const TouchArea* area = Touches::AreaAt(pixel);
  return !area || area == cover_ || (area->object().GetAbove<CafeCamera>() == this && !area->keeps_drags());
}

// --- the view ---

Vec2 CafeCamera::WithinMap(Vec2 place) const {
  const Vec2 half = TheScreen().Area() * (ViewSize() / 2);
  return {Between(place.x, right_down_.x, left_up_.x, half.x),
          Between(place.y, right_down_.y, left_up_.y, half.y)};
}

Vec2 CafeCamera::Within(Vec2 place) const {
  const Vec2 within = WithinMap(place);
  if ((!is_edit_ && !cover_) || place.y >= within.y) return within;
  return {within.x, std::min(within.y, std::max(place.y, PlaceOfEdit().y))};
}

Vec2 CafeCamera::PlaceOfEdit() const {
  return {0, kFrontSquare + kAboveTheList * ViewSize()};
}

void CafeCamera::Look(Vec2 place, float size) {
  const float farthest = cover_ ? kFarthestBehindCover : kFarthest;
  PartOf<Camera>(object()).SetHeight(std::clamp(size, kNearest, farthest) * Screen::kDesign.y);
  const Vec2 within = Within(place);
  object().SetPosition({within, object().position().z});
}

void CafeCamera::SetCover(const TouchArea* area) {
  if (area) {
    before_ = object().position().xy();
    size_before_ = ViewSize();
  }
  cover_ = area;
  // On a long phone the café stands lower. Behind the cover it moves up to where it is on others.
  const float higher = area ? (TheScreen().Area().y - Screen::kDesign.y) / 2 * size_before_ : 0;
  Look(before_ - Vec2{0, higher}, size_before_);
}

void CafeCamera::SetEditMode(bool is_edit) {
  if (is_edit) {
    if (!std::exchange(is_edit_, true)) before_ = object().position().xy();
    FocusMove(PlaceOfEdit());
    return;
  }
  focus_.Stop();
  focus_ = Start([this]() -> Routine {
    co_await Glide(WithinMap(before_));
    is_edit_ = false;
  });
}

WaitFor CafeCamera::FocusMove(Vec2 place) {
  focus_.Stop();
  focus_ = Start(Glide(place));
  return Until([glide = focus_] { return !glide.IsRunning(); });
}

Routine CafeCamera::Glide(Vec2 place) {
  const Vec2 from = object().position().xy();
  for (float seconds = 0; seconds < kFocusSeconds; seconds += TheClock().Delta()) {
    Look(Mix(from, place, ease::CubicInOut(seconds / kFocusSeconds)), ViewSize());
    co_await NextFrame();
  }
  Look(place, ViewSize());
}

}  // namespace game
