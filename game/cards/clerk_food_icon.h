#pragma once
// Small parts of the staff's cards.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"

namespace game {

// A favourite food, on the ground of the card's rarity.
class ClerkFoodIcon : public Component {
 public:
  static void Describe(Description& d);
  void Init(int rarity, uint64_t food_id);

 private:
  Ref<UISpriteAssetBundle> FoodIcon_;
  Ref<Sprite> FoodBackground_;
};

// "1/3" below something that can be swiped.
class ClerkPage : public Component {
 public:
  void Init(int max_count);
  void UpdatePage(int page);
};

}  // namespace game
