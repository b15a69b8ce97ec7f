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
  Routine Spin(std::vector<uint64_t> foods, uint64_t mainFood);
  Routine Show(uint64_t food);

  Ref<UISpriteAssetBundle> SpFood_;
  Ref<TweenScale> TwnScale_;
  Ref<TweenAlpha> TwnAlpha_;
  Ref<TweenPosition> TwnPosition_;
  Ref<Object> ObjSlotEffect_;
};

}  // namespace game
