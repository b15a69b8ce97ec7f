#pragma once
// A food that a recipe needs.

#include "engine/draw/label.h"
#include "game/names.h"
#include "state/cooking/dish_master_data.h"

namespace game {

class UISpriteAssetBundle;

// "5/12": how many one cooking takes, and how many the player has.
class UIDishNeedFoodItemParts : public Component {
 public:
  static UIDishNeedFoodItemParts& Create(Object& parent, const state::DishMasterData::RequiredFood& food);

 private:
  void Show(const state::DishMasterData::RequiredFood& food);

  FIELDS(Ref<UISpriteAssetBundle>, SpriteNeedFood_);
  FIELDS(Ref<Label>, LabelNeedFood_);
  FIELDS(Ref<Object>, SpriteLock_);  // there are too few
};

}  // namespace game
