#pragma once
// A food that a recipe needs.

#include "engine/draw/label.h"
#include "state/cooking/cuisine_master_data.h"
#include "state/names.h"

namespace game {

class UISpriteAssetBundle;

// "5/12": how many one cooking takes, and how many the player has.
class UICuisineNeedFoodItemParts : public Component {
 public:
  static void Describe(Description& d);
  static UICuisineNeedFoodItemParts& Create(Object& parent, const CuisineMasterData::RequiredFood& food);

 private:
  void Show(const CuisineMasterData::RequiredFood& food);

  Ref<UISpriteAssetBundle> SpNeedFood_;
  Ref<Label> LblNeedFood_;
  Ref<Object> SpLock_;  // there are too few
};

}  // namespace game
