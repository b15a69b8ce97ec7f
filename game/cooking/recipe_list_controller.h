#pragma once
// The page on which the player chooses what to cook.

#include "engine/routine/routine.h"
#include "game/uikit/dialogs/dialog_view_manager_base.h"
#include "state/cooking/recipe_choice.h"

namespace game {

class RecipeCategoryPopup;
class RecipeListView;
class RecipePages;
class StoveData;
class UIRecipeItem;

// Opened with {stove, RecipeChoice}, both of which may be missing: then it cooks where there is room first,
// and shows all dishes. A null stove counts as missing.
class RecipeListController : public DialogViewControllerBase {
 public:
  static void Describe(Description& d);
  void Init(const PageParam& param, std::function<void()> didInitEnd) override;

  void OnClose() { Destroy(true); }
  void OnNormalCuisineButton() { ShowTab(RecipeChoice::Tab::Normal); }
  void OnEventCuisineButton() { ShowTab(RecipeChoice::Tab::Event); }
  void OnSort();
  void OnCategory();
  // Cooks the dish, or leads to what is missing for it: its foods, or a free stove.
  void OnClickCuisine();
  void OnClickDetail();

 private:
  Routine ShowList();
  void ShowTab(RecipeChoice::Tab tab);
  void Choose(UIRecipeItem& cell);
  Routine MakeRoom();
  // Opens another page, from which the player comes back to this very choice.
  void GoOn(CafeDefine::DialogView page, PageParam param);

  Ref<RecipeListView> View_;
  Ref<RecipePages> Pages_;
  Ref<RecipeCategoryPopup> Categories_;

  std::shared_ptr<StoveData> stove_;  // null while all are full
  RecipeChoice choice_;
  std::shared_ptr<CuisineData> dish_;  // null only in an empty list
  Ref<UIRecipeItem> chosen_;
};

}  // namespace game
