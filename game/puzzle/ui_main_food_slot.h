#pragma once
// Draws the food of the day.

#include "engine/ui/tween.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "wire/id.h"

namespace state {
class PuzzleModel;
}
namespace wire {
struct Vege;
}
namespace game {

class UIMainFoodSlot : public Component {
 public:
  // Spins through the foods of the stage, lands on the main one, and brings that to its plate, where it
  // stays.
  void Run(const state::PuzzleModel& model);

 private:
  Routine Spin(std::vector<wire::Id<wire::Vege>> foods, wire::Id<wire::Vege> main_food);
  Routine Show(wire::Id<wire::Vege> food);

  FIELDS(Ref<UISpriteAssetBundle>, SpriteFood_);
  FIELDS(Ref<TweenScale>, TweenScale_);
  FIELDS(Ref<TweenAlpha>, TweenAlpha_);
  FIELDS(Ref<TweenPosition>, TweenPosition_);
  FIELDS(Ref<Object>, ObjectSlotEffect_);
};

}  // namespace game
