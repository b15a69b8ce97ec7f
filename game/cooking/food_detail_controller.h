#pragma once
// The page of one food: where to find it, and what can be made of it.

#include "engine/draw/label.h"
#include "game/cooking/screens.h"

namespace game {

class FoodData;
class RecipePages;
class UISpriteAssetBundle;

// A dish leads to the page on which it is cooked.
class FoodDetailController : public PageFor<ShowOneFood> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowOneFood what) override;

 private:
  void ShowFood(const FoodData& food);

  Ref<UISpriteAssetBundle> SpriteFoodIcon_;
  Ref<Label> LabelFoodName_, LabelFoodPick_, LabelFoodCount_;
  Ref<RecipePages> Pages_;
};

}  // namespace game
