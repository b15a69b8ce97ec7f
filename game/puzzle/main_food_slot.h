#pragma once
// The lottery for the main food.

#include <vector>

#include "engine/ui/tween.h"
#include "game/assets/bundle_sprite.h"
#include "wire/id.h"

namespace state {
class Puzzle;
}
namespace wire {
struct Vege;
}
namespace game {

class MainFoodSlot : public Component {
 public:
  // Spins through the foods of the stage, stops at the main one, and moves it to its plate.
  void Run(const state::Puzzle& puzzle);

 private:
  Routine Spin(std::vector<wire::Id<wire::Vege>> foods, wire::Id<wire::Vege> main_food);
  Routine Show(wire::Id<wire::Vege> food);

  FIELDS(Ref<BundleSprite>, SpriteFood_);
  FIELDS(Ref<TweenScale>, TweenScale_);
  FIELDS(Ref<TweenAlpha>, TweenAlpha_);
  FIELDS(Ref<TweenPosition>, TweenPosition_);
  FIELDS(Ref<Object>, ObjectSlotEffect_);
};

}  // namespace game
