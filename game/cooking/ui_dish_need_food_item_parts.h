#pragma once
// A food that a recipe needs.

#include "engine/draw/label.h"
#include "state/cooking/dish_master_data.h"
#include "state/names.h"

namespace game {

class UISpriteAssetBundle;

// "5/12": how many one cooking takes, and how many the player has.
class UIDishNeedFoodItemParts : public Component {
 public:
  static void Describe(Description& d);
  static UIDishNeedFoodItemParts& Create(Object& parent, const DishMasterData::RequiredFood& food);

 private:
  void Show(const DishMasterData::RequiredFood& food);

  Ref<UISpriteAssetBundle> SpriteNeedFood_;
  Ref<Label> LabelNeedFood_;
  Ref<Object> SpriteLock_;  // there are too few
};

}  // namespace game
