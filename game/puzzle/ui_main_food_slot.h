#pragma once
// Draws the food of the day.

#include "engine/ui/tween.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/names.h"

namespace game {

class PuzzleModel;

class UIMainFoodSlot : public Component {
 public:
  static void Describe(Description& d);

  // Spins through the foods of the stage, lands on the main one, and brings that to its plate, where it
  // stays.
  void Run(const PuzzleModel& model);

 private:
  Routine Spin(std::vector<uint64_t> foods, uint64_t main_food);
  Routine Show(uint64_t food);

  Ref<UISpriteAssetBundle> SpriteFood_;
  Ref<TweenScale> TweenScale_;
  Ref<TweenAlpha> TweenAlpha_;
  Ref<TweenPosition> TweenPosition_;
  Ref<Object> ObjectSlotEffect_;
};

}  // namespace game
