/*
 * Shows one piece on the board: its picture, size and dot, the squash after a hit, and its way off
 * the board. The physical body reports hits through OnHit, which starts a squash that OnFrame
 * plays to its end. The three ways to leave all go through Leave, which calls the given function
 * when the piece is gone. Init undoes all of this, so the same object can serve as another food.
 */
#include "game/puzzle/puzzle_food.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/object/description.h"
#include "state/common/debug.h"
#include "state/puzzle/piece_rules.h"
#include "state/puzzle/puzzle_rules.h"

namespace game {

using namespace state::PuzzleRules;

COMPONENT(PuzzleFood)

void PuzzleFood::OnLayout() {
  Body_->hit.Add(Bind(this, &PuzzleFood::OnHit));
}

void PuzzleFood::Init(wire::Id<wire::Vege> puzzle_food_id, Vec2 place) {
  // Tweens left from an earlier exit would otherwise go on changing the scale and position set
  // below.
  TweenScale_->Stop();
  TweenPosition_->Stop();
  object().SetPosition(place);
  object().SetTurn({});
  object().SetScale({1, 1, 1});
  squash_ = kNoSquash;
  no_spring_ = 0;
  Sprite_->object().SetAlpha(1);
  Sprite_->SetDepth(kDepth);
  SetColour({});
  SetPlus(0);
  SetDent(false);
  SetDot(Dot::None);
  Pulse_->object().SetActive(false);
  Body_->SetGhost(false);
  Body_->SetFrozen(false);
  ChangeFood(puzzle_food_id);
  object().SetActive(true);
}

void PuzzleFood::ChangeFood(wire::Id<wire::Vege> puzzle_food_id) {
  is_bomb_ = puzzle_food_id == kBombId;
  Sprite_->SetSpritePiece(puzzle_food_id);
}

// --- looks ---

void PuzzleFood::SetPlus(int plus) {
  const float scale = 1 + kLargeByMore * static_cast<float>(plus);
  // Only the sprite grows. The scale of the whole object belongs to the squash, which would
  // overwrite it.
  Sprite_->object().SetScale({scale, scale, 1});
  const bool tells_size = plus > 0 && state::Debug::is_test_game && state::Debug::puzzle.plus_view;
  LabelPlus_->object().SetActive(tells_size);
  if (tells_size) LabelPlus_->SetText(fmt::format("+{}", plus));
}

void PuzzleFood::SetDot(Dot dot, const PicturePtr& own_picture) {
  SpriteLineDot_->object().SetActive(dot != Dot::None);
  if (dot == Dot::None) return;
  const bool is_end = dot == Dot::Gem;
  if (own_picture) {
    SpriteLineDot_->SetPicture(own_picture);
  } else {
    SpriteLineDot_->SetPicture(is_end ? "Dot_Gem" : "Dot");
  }
  // The end of the chain and a picture of one's own are shown at 60, plain dots at 40.
  SpriteLineDot_->SetSize(is_end || own_picture ? Vec2{60, 60} : Vec2{40, 40});
}

void PuzzleFood::SetBigAnimation() {
  // A pulse that is still showing isn't started again.
  if (is_bomb_ || Pulse_->object().IsActiveItself()) return;
  Pulse_->SetPicture(Sprite_->picture());
  Pulse_->object().SetActive(true);
}

// --- motion ---

void PuzzleFood::SetFan(Vec2 push, float twist) {
  Body_->Push(push);
  Body_->Twist(twist);
  // For half a second after the push, hits cause no squash; one that is running is ended here.
  no_spring_ = 0.5f;
  ShowSquash(squash_ = kNoSquash);
}

void PuzzleFood::OnHit(const Body::Hit& hit) {
  constexpr float kHard = 1.5f;
  // Zero starts the squash from the beginning, even if one is running.
  if (no_spring_ <= 0 && (hit.speed.x > kHard || hit.speed.y > kHard)) squash_ = 0;
}

void PuzzleFood::OnFrame(float delta) {
  no_spring_ = std::max(0.f, no_spring_ - delta);
  // kNoSquash is the state of rest, so a food that isn't squashed costs nothing more here.
  if (squash_ >= kNoSquash) return;
  constexpr float kDegreesASecond = 1200;
  squash_ = std::min(kNoSquash, squash_ + delta * kDegreesASecond);
  ShowSquash(squash_);
}

void PuzzleFood::ShowSquash(float degrees) {
  // At 90 degrees the food is widest, 1.25 times as wide and 0.75 times as high; at 0 it has its
  // normal shape.
  const float wide = 0.25f * std::sin(degrees * std::numbers::pi_v<float> / 180);
  object().SetScale({1 + wide, 1 - wide, 1});
}

void PuzzleFood::OnAfterFrame(float) {
  // The dot stays upright on the rolling food.
  if (SpriteLineDot_->object().IsActiveItself()) SpriteLineDot_->object().SetTurn(object().turn() * -1);
}

// --- the end ---

void PuzzleFood::FlyAway(Vec2 to, std::function<void()> when_gone) {
  Leave(0, to, std::move(when_gone));
}

void PuzzleFood::Vanish(std::function<void()> when_gone) {
  Leave(0, std::nullopt, std::move(when_gone));
}

void PuzzleFood::ShowAndFlyAway(Vec2 to, std::function<void()> when_gone) {
  Leave(0.6f, to, std::move(when_gone));
}

void PuzzleFood::Leave(float delay, std::optional<Vec2> to, std::function<void()> when_gone) {
  // The body becomes a ghost first, for bombs too.
  Body_->SetGhost(true);
  // A bomb has no animation, so when_gone runs before this returns. Callers must be ready for
  // that.
  if (is_bomb_) return when_gone();
  Sprite_->object().SetAlpha(delay > 0 ? 0.7f : 0.4f);
  Sprite_->SetDepth(kDepthAbove);
  TweenScale_->SetTo(Vec3{0.5f, 0.5f, 1});
  TweenScale_->SetDelay(delay);
  // Drops the function of an earlier exit, which would otherwise be called again when the piece
  // flies instead of vanishing.
  TweenScale_->end.Clear();
  TweenScale_->Play();
  if (to) {
    TweenPosition_->SetTo(to);
    TweenPosition_->SetDelay(delay);
    // The function goes to just one tween: to the flight if there is a goal, otherwise to the
    // shrinking.
    TweenPosition_->end.Set(std::move(when_gone));
    TweenPosition_->Play();
  } else {
    TweenScale_->end.Set(std::move(when_gone));
  }
}

}  // namespace game
