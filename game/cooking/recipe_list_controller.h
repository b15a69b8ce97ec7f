#pragma once
// The page on which the player chooses what to cook.

#include "engine/routine/routine.h"
#include "game/cooking/screens.h"

namespace game {

class RecipeCategoryPopup;
class RecipeListView;
class RecipePages;
class StoveData;
class UIRecipeItem;

class RecipeListController : public PageFor<ShowRecipes> {
 public:
  static void Describe(Description& d);
  Routine Show(ShowRecipes what) override;

  void OnNormalDishButton() { ShowTab(RecipeChoice::Tab::Normal); }
  void OnEventDishButton() { ShowTab(RecipeChoice::Tab::Event); }
  void OnSort();
  void OnCategory();
  // Cooks the dish, or leads to what is missing for it: its foods, or a free stove.
  void OnClickDish();
  void OnClickDetail();

 private:
  Routine ShowList();
  void ShowTab(RecipeChoice::Tab tab);
  void Choose(UIRecipeItem& cell);
  Routine MakeRoom();
  // Opens another page, from which the player comes back to this very choice.
  template <typename What>
  void GoOn(What page) {
    manager_->Remember(ShowRecipes{stove_, choice_});
    manager_->Show(std::move(page));
  }

  Ref<RecipeListView> View_;
  Ref<RecipePages> Pages_;
  Ref<RecipeCategoryPopup> Categories_;

  std::shared_ptr<StoveData> stove_;  // null while all are full
  RecipeChoice choice_;
  std::shared_ptr<DishData> dish_;  // null only in an empty list
  Ref<UIRecipeItem> chosen_;
};

}  // namespace game
