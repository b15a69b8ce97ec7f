#pragma once
// The page of one food: where to find it, and what can be made of it.

#include "engine/draw/label.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"

namespace game {

class FoodData;
class RecipePages;
class UISpriteAssetBundle;

// Opened with {food}. A dish leads to the page on which it is cooked.
class FoodDetail : public DialogViewControllerBase {
 public:
  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }

 private:
  void ShowFood(const FoodData& food);

  Ref<UISpriteAssetBundle> SpFoodIcon_;
  Ref<Label> LblFoodName_, LblFoodPick_, LblFoodCount_;
  Ref<RecipePages> Pages_;
};

}  // namespace game
