#include "game/cooking/recipe_list_controller.h"

#include "game/cooking/recipe_category_popup.h"
#include "game/cooking/recipe_list_view.h"
#include "game/cooking/recipe_pages.h"
#include "game/cooking/start_cooking.h"
#include "game/cooking/ui_dialog_cuisine_auto_comp.h"
#include "game/cooking/ui_recipe_item.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_food_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

GameDataCafeInfo& Kitchen() {
  return *GameDataInfo::Inst().CafeInfo;
}

bool HasFoodFor(const CuisineData& dish) {
  return GameDataInfo::Inst().FoodInfo->IsNeedFoodFill(dish.data.requiredFoodList);
}

}  // namespace

void RecipeListController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&RecipeListController::View_, &RecipeListController::Pages_, &RecipeListController::Categories_>();
  d.Handlers<&RecipeListController::OnNormalCuisineButton, &RecipeListController::OnEventCuisineButton,
             &RecipeListController::OnSort, &RecipeListController::OnCategory,
             &RecipeListController::OnClickCuisine, &RecipeListController::OnClickDetail>();
}
COMPONENT(RecipeListController)

Routine RecipeListController::Show(ShowRecipes what) {
  stove_ = what.stove ? what.stove : Kitchen().GetRecomendStove();
  choice_ = what.choice;
  Pages_->DidTap = Guard(this, [this](UIRecipeItem& cell) { Choose(cell); });
  return ShowList();
}

// --- the list ---

Routine RecipeListController::ShowList() {
  auto dishes = choice_.Dishes();
  if (dishes.empty()) {
    choice_ = {.dish = choice_.dish, .order = choice_.order};
    dishes = choice_.Dishes();
  }
  View_->ShowChoice(choice_);
  co_await Pages_->Show(std::move(dishes));
  UIRecipeItem* cell = Pages_->Find(choice_.dish);
  if (!cell) cell = Pages_->First();
  if (!cell) co_return;
  Choose(*cell);
  Pages_->TurnTo(*cell);
}

void RecipeListController::ShowTab(RecipeChoice::Tab tab) {
  if (choice_.tab == tab) return;
  choice_.tab = tab;
  Start(ShowList());
}

void RecipeListController::OnSort() {
  if (choice_.order == View_->Order()) return;
  choice_.order = View_->Order();
  Pages_->Arrange(choice_.Dishes());
  if (chosen_) Pages_->TurnTo(*chosen_);
}

void RecipeListController::OnCategory() {
  Categories_->Open(Guard(this, [this](CafeDefine::CuisineCategory category) {
    choice_.category = category;
    Start(ShowList());
  }));
}

void RecipeListController::Choose(UIRecipeItem& cell) {
  if (chosen_) chosen_->SetChosen(false);
  cell.SetChosen(true);
  chosen_ = cell;
  dish_ = cell.Data();
  choice_.dish = dish_->CuisineId();

  using enum RecipeListView::Face;
  const bool is_waiting = stove_ && stove_->GetWaitTime() > base::Span();
  View_->ShowDish(dish_, !HasFoodFor(*dish_) ? CollectFood : is_waiting ? Reserve : Cook);
}

// --- what happens with the dish ---

void RecipeListController::OnClickCuisine() {
  if (!dish_) return;
  if (!HasFoodFor(*dish_)) return GoOn(ShowFoodPlaces{dish_});
  if (!stove_) {
    Start(MakeRoom());
    return;
  }
  StartCooking(stove_, *dish_, [window = manager_] {
    if (window) window->Close(nullptr);
  });
}

Routine RecipeListController::MakeRoom() {
  if (Kitchen().IsThereCookEndStove()) {
    co_await Closed(UIDialog_Yes::Open("コンロがいっぱいです。\n完成した料理を回収してください。"));
    manager_->Close(nullptr);
    co_return;
  }
  if (!co_await Answer(
          UIDialog_YesNo::Open("コンロがいっぱいです。\n作成中の料理を完成させますか？", false))) {
    co_return;
  }
  if (const auto stove = Kitchen().GetStoveNearestCookEnd()) {
    UIDialog_CuisineAutoComp::Open(stove, Guard(this, [this](bool isDone) {
                                     if (isDone) manager_->Close(nullptr);
                                   }));
  }
}

void RecipeListController::OnClickDetail() {
  if (dish_) GoOn(ShowDish{dish_, stove_});
}

}  // namespace game
