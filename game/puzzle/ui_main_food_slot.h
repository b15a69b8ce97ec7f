#pragma once
// Draws the food of the day.

#include "engine/ui/tween.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace state {
class PuzzleModel;
}
namespace game {

class UIMainFoodSlot : public Component {
 public:
  // Spins through the foods of the stage, lands on the main one, and brings that to its plate, where it
  // stays.
  void Run(const state::PuzzleModel& model);

 private:
  Routine Spin(std::vector<uint64_t> foods, uint64_t main_food);
  Routine Show(uint64_t food);

  FIELDS(Ref<UISpriteAssetBundle>, SpriteFood_);
  FIELDS(Ref<TweenScale>, TweenScale_);
  FIELDS(Ref<TweenAlpha>, TweenAlpha_);
  FIELDS(Ref<TweenPosition>, TweenPosition_);
  FIELDS(Ref<Object>, ObjectSlotEffect_);
};

}  // namespace game
