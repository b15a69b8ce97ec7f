/*
 * Lets the player pick a dish from a list filtered by tab and category, then cooks it or leads to
 * what it lacks. choice_ holds the whole selection: ShowTab and OnCategory change it and rebuild
 * the cells through ShowList, while OnSort only moves them. Both ShowList and a tap end in Choose,
 * which keeps chosen_, dish_ and choice_.dish in step; the buttons then work on dish_ and stove_.
 */
#include "game/cooking/recipe_list_controller.h"

#include "game/cooking/recipe_category_popup.h"
#include "game/cooking/recipe_list_view.h"
#include "game/cooking/recipe_pages.h"
#include "game/cooking/start_cooking.h"
#include "game/cooking/ui_dialog_dish_auto_complete.h"
#include "game/cooking/ui_recipe_item.h"
#include "game/uikit/dialogs/answers.h"
#include "state/cafe/cafe_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/food_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

CafeInfo& Kitchen() {
  return *GameDataInfo::Inst().cafe_info;
}

bool HasFoodFor(const DishData& dish) {
  return GameDataInfo::Inst().food_info->HasFoods(dish.data.required_food_list);
}

}  // namespace

void RecipeListController::Describe(Description& d) {
  DialogViewControllerBase::Describe(d);
  d.Fields<&RecipeListController::View_, &RecipeListController::Pages_, &RecipeListController::Categories_>();
  d.Handlers<&RecipeListController::OnNormalDishButton, &RecipeListController::OnEventDishButton,
             &RecipeListController::OnSort, &RecipeListController::OnCategory,
             &RecipeListController::OnClickDish, &RecipeListController::OnClickDetail>();
}
COMPONENT(RecipeListController)

Routine RecipeListController::Show(ShowRecipes what) {
  stove_ = what.stove ? what.stove : Kitchen().GetRecommendedStove();
  choice_ = what.choice;
  // Set before ShowList, because the cells call it as soon as they can be tapped.
  Pages_->did_tap = Guard(this, [this](UIRecipeItem& cell) { Choose(cell); });
  return ShowList();
}

// --- the list ---

Routine RecipeListController::ShowList() {
  auto dishes = choice_.Dishes();
  if (dishes.empty()) {
    // Nothing matches this tab and category: both fall back to their defaults, while the wanted
    // dish and the order stay.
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
  // A tap on the tab that is already open doesn't rebuild the list.
  if (choice_.tab == tab) return;
  choice_.tab = tab;
  Start(ShowList());
}

void RecipeListController::OnSort() {
  if (choice_.order == View_->Order()) return;
  choice_.order = View_->Order();
  Pages_->Arrange(choice_.Dishes());
  // The index of the chosen cell changes with the order, so it may now be on another page.
  if (chosen_) Pages_->TurnTo(*chosen_);
}

void RecipeListController::OnCategory() {
  Categories_->Open(Guard(this, [this](CafeDefine::DishCategory category) {
    choice_.category = category;
    Start(ShowList());
  }));
}

void RecipeListController::Choose(UIRecipeItem& cell) {
  if (chosen_) chosen_->SetChosen(false);
  cell.SetChosen(true);
  chosen_ = cell;
  dish_ = cell.Data();
  choice_.dish = dish_->DishId();

  using enum RecipeListView::Face;
  const bool is_waiting = stove_ && stove_->GetWaitTime() > base::Span();
  // Missing foods come first: a dish without them shows CollectFood even if the stove is also
  // busy.
  View_->ShowDish(dish_, !HasFoodFor(*dish_) ? CollectFood : is_waiting ? Reserve : Cook);
}

// --- what happens with the dish ---

void RecipeListController::OnClickDish() {
  if (!dish_) return;
  if (!HasFoodFor(*dish_)) return GoOn(ShowFoodPlaces{dish_});
  if (!stove_) {
    Start(MakeRoom());
    return;
  }
  // The callback holds the window and not this page, and tests it because it may be gone by then.
  StartCooking(stove_, *dish_, [window = manager_] {
    if (window) window->Close(nullptr);
  });
}

Routine RecipeListController::MakeRoom() {
  if (Kitchen().HasFinishedStove()) {
    co_await Closed(UIDialogYes::Open("コンロがいっぱいです。\n完成した料理を回収してください。"));
    manager_->Close(nullptr);
    co_return;
  }
  if (!co_await Answer(
          UIDialogYesNo::Open("コンロがいっぱいです。\n作成中の料理を完成させますか？", false))) {
    co_return;
  }
  // Without a stove to finish, the page just stays open.
  if (const auto stove = Kitchen().GetNextFinishedStove()) {
    UIDialogDishAutoComplete::Open(stove, Guard(this, [this](bool is_done) {
                                     if (is_done) manager_->Close(nullptr);
                                   }));
  }
}

void RecipeListController::OnClickDetail() {
  if (dish_) GoOn(ShowDish{dish_, stove_});
}

}  // namespace game
