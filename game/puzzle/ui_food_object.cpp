/*
 * Moves and draws one reusable piece of the board, from Init until it leaves. While it is in play,
 * hard blows start a short squash that OnFrame swings out. The ways of leaving all end in Leave,
 * which takes the piece out of the collisions, starts the tweens and hands the callback to the one
 * that finishes the exit. Since the same object comes back as another piece, whatever these steps
 * change has to be undone in Init.
 */
#include "game/puzzle/ui_food_object.h"

#include <numbers>

#include "engine/object/description.h"
#include "state/puzzle/puzzle_define.h"
#include "state/puzzle/puzzle_food_data.h"

namespace game {

using namespace PuzzleDefine;

COMPONENT(UIFoodObject)
void UIFoodObject::Describe(Description& d) {
  d.Fields<&UIFoodObject::sprite_, &UIFoodObject::SpLineDot_, &UIFoodObject::Pulse_, &UIFoodObject::Crack_,
           &UIFoodObject::rigidbody2D_, &UIFoodObject::TwnScale_, &UIFoodObject::TwnPosition_>();
}

void UIFoodObject::OnLayout() {
  rigidbody2D_->hit.Add(Bind(this, &UIFoodObject::OnHit));
}

void UIFoodObject::Init(uint64_t puzzleFoodId, Vec2 place) {
  // The tweens of the last exit go first; one still running would write over the place and scale
  // set below.
  TwnScale_->Stop();
  TwnPosition_->Stop();
  object().SetPosition(place);
  object().SetTurn({});
  object().SetScale({1, 1, 1});
  squash_ = kNoSquash;
  no_spring_ = 0;
  sprite_->object().SetAlpha(1);
  sprite_->SetDepth(kDepth);
  SetColour({});
  SetPlus(0);
  SetDent(false);
  SetDot(Dot::None);
  Pulse_->object().SetActive(false);
  // Takes back the ghost state that Leave sets; without this the reused piece would stay one.
  rigidbody2D_->SetGhost(false);
  rigidbody2D_->SetFrozen(false);
  ChangeFood(puzzleFoodId);
  object().SetActive(true);
}

void UIFoodObject::ChangeFood(uint64_t puzzleFoodId) {
  // Kept because bombs are treated differently later: they show no pulse and leave without tweens.
  is_bom_ = puzzleFoodId == BomId;
  sprite_->SetSpritePuzzleFood(puzzleFoodId, true);
}

// --- looks ---

void UIFoodObject::SetPlus(int plus) {
  // Level 0 gives exactly 1. The size goes to the sprite's object, whereas ShowSquash writes the
  // scale of the piece.
  const float scale = 1 + DPlusAddScale * static_cast<float>(plus);
  sprite_->object().SetScale({scale, scale, 1});
}

void UIFoodObject::SetDot(Dot dot) {
  SpLineDot_->object().SetActive(dot != Dot::None);
  if (dot == Dot::None) return;
  const bool is_end = dot == Dot::Jewel;
  SpLineDot_->SetPicture(is_end ? "Dot_Jem" : "Dot");
  SpLineDot_->SetSize(is_end ? Vec2{60, 60} : Vec2{40, 40});
}

void UIFoodObject::SetBigAnimation() {
  // A pulse still showing isn't restarted. The picture is copied at each start, as the food may
  // have changed since.
  if (is_bom_ || Pulse_->object().IsActiveItself()) return;
  Pulse_->SetPicture(sprite_->picture());
  Pulse_->object().SetActive(true);
}

// --- motion ---

void UIFoodObject::SetFan(Vec2 push, float twist) {
  rigidbody2D_->Push(push);
  rigidbody2D_->Twist(twist);
  no_spring_ = 0.5f;
  // Ends a squash under way and restores the round shape at once, since OnFrame no longer touches
  // the scale at kNoSquash.
  ShowSquash(squash_ = kNoSquash);
}

void UIFoodObject::OnHit(const Body::Hit& hit) {
  constexpr float kHard = 1.5f;
  // A blow during a squash starts it again from 0 degrees.
  if (no_spring_ <= 0 && (hit.speed.x > kHard || hit.speed.y > kHard)) squash_ = 0;
}

void UIFoodObject::OnFrame(float delta) {
  no_spring_ = std::max(0.f, no_spring_ - delta);
  if (squash_ >= kNoSquash) return;
  constexpr float kDegreesASecond = 1200;
  // At 1200 degrees a second the 180 degrees take 0.15 seconds. The cap makes the last step land
  // on the round shape.
  squash_ = std::min(kNoSquash, squash_ + delta * kDegreesASecond);
  ShowSquash(squash_);
}

void UIFoodObject::ShowSquash(float degrees) {
  // Half a sine wave: at 90 degrees the piece is 1.25 wide and 0.75 high, at 0 and 180 it is
  // round.
  const float wide = 0.25f * std::sin(degrees * std::numbers::pi_v<float> / 180);
  object().SetScale({1 + wide, 1 - wide, 1});
}

void UIFoodObject::OnAfterFrame(float) {
  // The dot stays upright on the rolling food.
  if (SpLineDot_->object().IsActiveItself()) SpLineDot_->object().SetTurn(object().turn() * -1);
}

// --- the end ---

void UIFoodObject::FlyAway(Vec2 to, std::function<void()> didEnd) {
  Leave(0, to, std::move(didEnd));
}

void UIFoodObject::Vanish(std::function<void()> didEnd) {
  Leave(0, std::nullopt, std::move(didEnd));
}

void UIFoodObject::ShowAndFlyAway(Vec2 to, std::function<void()> didEnd) {
  Leave(0.6f, to, std::move(didEnd));
}

void UIFoodObject::Leave(float delay, std::optional<Vec2> to, std::function<void()> didEnd) {
  rigidbody2D_->SetGhost(true);
  // For a bomb the callback runs before this call returns, so the caller must be ready for it. It
  // must not be empty either, as calling an empty function throws.
  if (is_bom_) return didEnd();
  sprite_->object().SetAlpha(delay > 0 ? 0.7f : 0.4f);
  sprite_->SetDepth(kDepthAbove);
  TwnScale_->SetTo(Vec3{0.5f, 0.5f, 1});
  TwnScale_->SetDelay(delay);
  // An earlier Vanish may have left its callback on this tween. When the piece flies, only the end
  // of the position tween may report.
  TwnScale_->end.Clear();
  TwnScale_->Play();
  if (to) {
    TwnPosition_->SetTo(to);
    TwnPosition_->SetDelay(delay);
    TwnPosition_->end.Set(std::move(didEnd));
    TwnPosition_->Play();
  } else {
    TwnScale_->end.Set(std::move(didEnd));
  }
}

}  // namespace game
