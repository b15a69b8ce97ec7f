#pragma once
// The object that shows a piece of the board: a food in its bubble, which falls, rolls and flies away.

#include <functional>
#include <optional>
#include <utility>

#include "engine/draw/label.h"
#include "engine/draw/sprite.h"
#include "engine/physics/body.h"
#include "engine/ui/tween.h"
#include "game/assets/bundle_sprite.h"
#include "wire/id.h"

namespace wire {
struct Vege;
}
namespace game {

// Reused for one piece after the other; PuzzleFoodPool keeps the free ones.
class PuzzleFood : public Component {
 public:
  // Starts again as a piece of this food, at a position on the board.
  void Init(wire::Id<wire::Vege> puzzle_food_id, Vec2 place);
  // Turns into another food in place.
  void ChangeFood(wire::Id<wire::Vege> puzzle_food_id);
  // Shows another picture than its food's, until it is turned into another food.
  void ShowPicture(PicturePtr picture) { Sprite_->SetPicture(std::move(picture)); }
  Vec2 Place() const { return object().position().xy(); }

  // --- its looks ---
  void SetColour(Colour colour) {
    Sprite_->SetColour(colour);
    Crack_->SetColour(colour);
  }
  // Sets the size of its picture and of its body; `plus` is PuzzlePiece::plus.
  void SetPlus(int plus);
  // Shows the crack of a piece that was hit.
  void SetDent(bool on) { Crack_->object().SetActive(on); }
  bool IsDented() const { return Crack_->object().IsActiveItself(); }
  // The mark of a chain: plain, the large one of its end, or none.
  enum class Dot { None, Plain, Gem };
  void SetDot(Dot dot, const PicturePtr& own_picture = nullptr);
  // Swells for a moment after a touch.
  void SetBigAnimation();

  // --- how it moves ---
  // Stops, or continues as before.
  void SetPaused(bool on) { Body_->SetFrozen(on); }
  // Pushes it when the player uses the fan.
  void SetFan(Vec2 push, float twist);
  // For a taken piece: it stops falling, shrinks and flies to a position on the board, or vanishes in place.
  // `when_gone` is called at the end. A bomb disappears at once.
  void FlyAway(Vec2 to, std::function<void()> when_gone);
  void Vanish(std::function<void()> when_gone);
  // The same for a piece that has just appeared: it is shown for a moment before it flies.
  void ShowAndFlyAway(Vec2 to, std::function<void()> when_gone);

  void OnLayout() override;
  void OnFrame(float delta) override;
  void OnAfterFrame(float delta) override;

 private:
  void OnHit(const Body::Hit& hit);
  void ShowSquash(float degrees);
  void Leave(float delay, std::optional<Vec2> to, std::function<void()> when_gone);

  FIELDS(Ref<BundleSprite>, Sprite_);
  FIELDS(Ref<Sprite>, SpriteLineDot_, Pulse_, Crack_);
  FIELDS(Ref<Label>, LabelPlus_);  // for test games
  FIELDS(Ref<Body>, Body_);
  FIELDS(Ref<TweenScale>, TweenScale_);
  FIELDS(Ref<TweenPosition>, TweenPosition_);

  bool is_bomb_ = false;
  float squash_ = kNoSquash;  // 0 to 180 degrees: the phase of the swing after a blow
  float no_spring_ = 0;       // seconds during which blows don't squash it
  static constexpr float kNoSquash = 180;
  static constexpr int kDepth = -1, kDepthAbove = 10;  // on the board, and above everything there
};

}  // namespace game
