/*
 * Moves a character's body over the café map from square to square, and draws and touches it at
 * the depth of the square it is on. Init comes first, since the moving methods read the map it
 * stores. WalkTo searches for a path and hands it to Walk, which turns the body with Face and ends
 * each step in Place. square_ and next_ tell other characters, through IsFree, what is taken. A
 * Pause sets a flag that Walk, WalkTo and Wait check, so their routines stand still until it is
 * gone.
 */
#include "game/characters/cafe_character.h"

#include <algorithm>
#include <cmath>
#include <utility>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/touch_area.h"
#include "game/cafe_map/cafe_map.h"
#include "game/characters/cafe_character_emotion.h"
#include "state/cafe/floor_plan.h"
#include "state/cafe/way_search.h"
#include "state/common/random.h"
#include "state/story/tutorials.h"

namespace game {
namespace {

using enum CharacterActions::CharacterAngle;
using enum CharacterActions::ActionName;

constexpr float kSpeed = 110;  // units of the map a second

}  // namespace

COMPONENT(CafeCharacter)

void CafeCharacter::Init(const state::FloorPlan& map, state::Point square) {
  map_ = &map;
  Place(square);
}

// --- moving ---

void CafeCharacter::Place(state::Point square) {
  square_ = next_ = square;
  object().SetPosition(map_->GetSquarePosition(square));
  SetDepth(square);
}

Routine CafeCharacter::Walk(std::vector<state::Point> way, std::function<bool()> is_called_off) {
  // When a Pause ends, it restores the action it recorded, so a walk begun during one would lose
  // its animation.
  co_await Until([this] { return !is_paused_; });
  Looks_->PlayAction(CharacterActions::ActionName::Walk);
  float left = 0;  // distance that is left to go in this frame
  for (const state::Point goal : way) {
    next_ = goal;
    Face(goal - square_);
    // On the way it has the depth of the rear square of the two. On a chair, its arms are in front of a
    // character who sits there, but not of one who steps out of it.
    const auto [hinder, nearer] = std::ranges::minmax(
        {goal, square_}, {}, [this](state::Point square) { return map_->GetCharacterDepth(square); });
    const state::FurniturePiece* piece = map_->FindPieceAt(hinder);
    SetDepth(piece && piece->category == state::FurnitureCategory::Chair ? nearer : hinder);
    for (;;) {
      const Vec3 place = object().position();
      const Vec2 rest = (map_->GetSquarePosition(goal) - place).xy();
      const float length = rest.Length();
      // What remains of the frame's distance goes into the next square, so the speed stays even:
      // with 11 units to go in this frame and 4 to the goal, 7 are left over. A length of zero
      // also ends here, before the division below.
      if (length <= left) {
        left -= length;
        break;
      }
      object().SetPosition(place + Vec3(rest * (left / length)));
      do {
        co_await NextFrame();
      } while (is_paused_);
      // Taken from the last frame alone, so after a pause the body doesn't jump ahead by the time
      // it stood still.
      left = kSpeed * TheClock().Delta();
    }
    Place(goal);
    if (is_called_off && is_called_off()) break;
  }
  Looks_->PlayAction(Stand);
}

RoutineOf<bool> CafeCharacter::WalkTo(state::Point goal, std::function<bool()> is_called_off) {
  using State = state::WaySearch::NodeState;
  state::WaySearch search(*map_, square_, goal);
  State state = search.SearchRoute();
  // One call a frame spreads a long search over several frames.
  for (; state == State::Search; state = search.SearchRoute()) co_await NextFrame();
  co_await Until([this] { return !is_paused_; });
  if (state != State::Goal) co_return false;
  co_await Walk(search.Route(), std::move(is_called_off));
  // A walk that is called off on the goal itself still counts as arrived.
  co_return square_ == goal;
}

Routine CafeCharacter::Wait(float seconds) {
  while (seconds > 0) {
    co_await NextFrame();
    if (!is_paused_) seconds -= TheClock().Delta();
  }
}

bool CafeCharacter::IsFree(state::Point square) const {
  return std::ranges::none_of(object().parent()->children(), [&](const auto& child) {
    const auto* other = child->template Get<CafeCharacter>();
    return other && other != this && other->IsOn(square);
  });
}

// x grows to the left and y upwards. A tie goes to the vertical: {1, 1} turns it up, {2, 1} left.
void CafeCharacter::Face(state::Point step) {
  if (step == state::Point{}) return;
  if (std::abs(step.x) > std::abs(step.y)) {
    Looks_->SetAngle(step.x > 0 ? Left : Right);
  } else {
    Looks_->SetAngle(step.y > 0 ? Up : Down);
  }
}

void CafeCharacter::FaceFront() {
  Looks_->SetAngle(state::TheRandom().Below(2) ? Down : Right);
}

int CafeCharacter::RendererDepth() const {
  return Looks_->Get<Widget>()->depth();
}

void CafeCharacter::SetDepth(state::Point square) {
  const int depth = map_->GetCharacterDepth(square);
  Looks_->Get<Widget>()->SetDepth(depth);
  Get<TouchArea>()->SetDepth(depth);
}

// --- being touched ---

void CafeCharacter::EnableTouch(bool on) {
  for (TouchArea* area : object().GetAllBelow<TouchArea>()) area->SetEnabled(on);
}

void CafeCharacter::OnTap() {
  if (!state::Tutorials::IsCafeHeld() && !CafeMap::IsCovered()) did_tap();
}

CafeCharacter::Pause::Pause(CafeCharacter& body)
    : body_(body), action_(body.Looks_->NowAction()), angle_(body.Looks_->Angle()) {
  body.is_paused_ = true;
}

CafeCharacter::Pause::~Pause() {
  if (!body_) return;
  body_->is_paused_ = false;
  body_->Looks_->SetAngle(angle_);
  body_->Looks_->PlayAction(action_);
}

void CafeCharacter::SetVisible(bool is_visible) {
  // A second hide would save the zero scale, and the character could not be shown again.
  if (is_visible == is_visible_) return;
  is_visible_ = is_visible;
  if (!is_visible) scale_ = object().scale();
  object().SetScale(is_visible ? scale_ : Vec3{});
}

}  // namespace game
