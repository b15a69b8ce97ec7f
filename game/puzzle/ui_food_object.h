#pragma once
// What shows a piece of the board: a food in its bubble, which falls, rolls and flies away.

#include "engine/draw/sprite.h"
#include "engine/physics/body.h"
#include "engine/ui/tween.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "wire/id.h"

namespace wire {
struct Vege;
}
namespace game {

// Made once and used for one piece after the other; PuzzleFoodCreator keeps those that are free.
class UIFoodObject : public Component {
 public:
  // Begins anew as a piece of this food, at a place of the board.
  void Init(wire::Id<wire::Vege> puzzle_food_id, Vec2 place);
  // Turns into another food where it is.
  void ChangeFood(wire::Id<wire::Vege> puzzle_food_id);
  // Shows another picture than its food's, until it turns into the next one.
  void ShowPicture(PicturePtr picture) { Sprite_->SetPicture(std::move(picture)); }
  Vec2 Place() const { return object().position().xy(); }

  // --- its looks ---
  void SetColour(Colour colour) {
    Sprite_->SetColour(colour);
    Crack_->SetColour(colour);
  }
  // As large as a piece of that size level; it takes the room too.
  void SetPlus(int plus);
  // It has been hit and stands one hit less.
  void SetDent(bool on) { Crack_->object().SetActive(on); }
  bool IsDented() const { return Crack_->object().IsActiveItself(); }
  // The mark of a chain: plain, the large one of its end, or none.
  enum class Dot { None, Plain, Gem };
  void SetDot(Dot dot);
  // Swells for a moment, because a finger has touched it.
  void SetBigAnimation();

  // --- how it moves ---
  // Stands still, and goes on as before.
  void SetHeld(bool held) { Body_->SetFrozen(held); }
  // A jolt from the fan.
  void SetFan(Vec2 push, float twist);
  // It is taken: it falls no more, shrinks and flies to a place of the board, or stays where it is. Then
  // `when_gone` runs. A bomb goes at once.
  void FlyAway(Vec2 to, std::function<void()> when_gone);
  void Vanish(std::function<void()> when_gone);
  // The same for one that appears and is shown for a moment before it flies.
  void ShowAndFlyAway(Vec2 to, std::function<void()> when_gone);

  void OnLayout() override;
  void OnFrame(float delta) override;
  void OnAfterFrame(float delta) override;

 private:
  void OnHit(const Body::Hit& hit);
  void ShowSquash(float degrees);
  void Leave(float delay, std::optional<Vec2> to, std::function<void()> when_gone);

  FIELDS(Ref<UISpriteAssetBundle>, Sprite_);
  FIELDS(Ref<Sprite>, SpriteLineDot_, Pulse_, Crack_);
  FIELDS(Ref<Body>, Body_);
  FIELDS(Ref<TweenScale>, TweenScale_);
  FIELDS(Ref<TweenPosition>, TweenPosition_);

  bool is_bomb_ = false;
  float squash_ = kNoSquash;  // 0 to 180 degrees: how far a blow has been swung out
  float no_spring_ = 0;       // seconds during which blows don't squash it
  static constexpr float kNoSquash = 180;
  static constexpr int kDepth = -1, kDepthAbove = 10;  // on the board, and above everything there
};

}  // namespace game
