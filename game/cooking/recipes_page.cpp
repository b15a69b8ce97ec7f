// The page on which the player chooses what to cook.

#include <algorithm>
#include <functional>
#include <memory>
#include <utility>
#include <vector>

#include "engine/draw/sprite.h"
#include "engine/object/description.h"
#include "engine/ui/grid.h"
#include "engine/ui/popup_list.h"
#include "game/cooking/dish_facts.h"
#include "game/cooking/recipe_cell.h"
#include "game/cooking/recipe_cells.h"
#include "game/cooking/screens.h"
#include "game/cooking/start_cooking.h"
#include "game/uikit/lists/tab_button.h"
#include "game/uikit/windows/answers.h"
#include "state/cafe/cafe.h"
#include "state/cards/special_efficacy.h"
#include "state/cooking/dish.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/stove.h"
#include "state/player/player.h"

namespace game {

using state::DishCategory;

// --- the choice of a category ---

class RecipeCategoryButton : public Component {
 public:
  // The picture is looked up by the value of the category, so the name table must follow the order
  // of the enum. Has to run before the first tap, because OnTap calls did_tap_ without a test.
  void Init(DishCategory category, std::function<void(DishCategory)> did_tap) {
    category_ = category;
    did_tap_ = std::move(did_tap);
    NameSprite_->SetPicture(state::kDishCategorySpriteName[static_cast<size_t>(category)]);
    NameSprite_->UseNaturalSize();
  }

  HANDLER(OnTap) { did_tap_(category_); }

 private:
  FIELDS(Ref<Sprite>, NameSprite_);
  DishCategory category_ = DishCategory::All;
  std::function<void(DishCategory)> did_tap_;
};
COMPONENT(RecipeCategoryButton)

// A window inside the page.
class RecipeCategoryWindow : public Component {
 public:
  // The routine ends if the player closes it without a choice.
  OutcomeOf<DishCategory> Ask() {
    object().SetActive(true);
    if (CategoryGrid_->object().children().empty()) AddCategories();
    // Off until the window has popped in, so that a tap during the animation does nothing.
    View_->SetEnabled(false);
    Start([this]() -> Routine {
      co_await View_->PopIn();
      View_->SetEnabled(true);
    });
    return Called<DishCategory>([this](auto tell) { tell_ = tell; });
  }

  HANDLER(OnClose) {
    // Dropping the callback is what ends a waiting Ask without an answer. After a choice it is
    // null already.
    tell_ = nullptr;
    View_->SetEnabled(false);
    Start([this]() -> Routine {
      co_await View_->PopOut();
      object().SetActive(false);
    });
  }

 private:
  void AddCategories() {
    const auto when_tapped = Guard(this, [this](DishCategory category) {
      // Takes tell_ out before calling it, so one Ask gets one answer at most, even if a second
      // button is tapped while the window closes.
      if (const auto tell = std::exchange(tell_, nullptr)) tell(category);
      OnClose();
    });
    // Steps through the values from Rice to Other, both included, so these must be consecutive.
    // NotEvent, Event and All get the fixed buttons below.
    for (int kind = static_cast<int>(DishCategory::Rice); kind <= static_cast<int>(DishCategory::Other);
         ++kind)
      InstantiateAs<RecipeCategoryButton>("cooking/RecipeCategoryButton", &CategoryGrid_->object())
          ->Init(DishCategory{kind}, when_tapped);
    CategoryGrid_->Reposition();
    Normal_->Init(DishCategory::NotEvent, when_tapped);
    Event_->Init(DishCategory::Event, when_tapped);
    All_->Init(DishCategory::All, when_tapped);
    View_->ChangeButtonList(object());
  }

  FIELDS(Ref<WindowPanel>, View_);
  FIELDS(Ref<Grid>, CategoryGrid_);
  FIELDS(Ref<RecipeCategoryButton>, Normal_, Event_, All_);
  std::function<void(DishCategory)> tell_;
};
COMPONENT(RecipeCategoryWindow)

// --- the page ---

class RecipesPage : public PageFor<ShowRecipes> {
 public:
  Routine Show(ShowRecipes what) override;

  HANDLER(OnNormalDishButton) { ShowTab(state::RecipeChoice::Tab::Normal); }
  HANDLER(OnEventDishButton) { ShowTab(state::RecipeChoice::Tab::Event); }
  HANDLER(OnSort);
  HANDLER(OnCategory) { Start(ChooseCategory()); }
  // Cooks the dish, or leads to what is missing: the foods, or a free stove.
  HANDLER(OnDish);
  HANDLER(OnDetail) {
    if (dish_) GoOn(ShowDish{dish_, stove_});
  }

 private:
  Routine ShowList();
  void ShowChoice();
  void ShowTab(state::RecipeChoice::Tab tab);
  Routine ChooseCategory();
  void Choose(RecipeCell& cell);
  Routine Cook();
  Routine MakeRoom();
  // Opens another page. The current choice is restored when the player comes back.
  template <typename What>
  void GoOn(What page) {
    // choice_.dish is the dish selected last, as Choose writes it, so the player returns to that
    // cell.
    window_->Remember(ShowRecipes{stove_, choice_});
    window_->Show(std::move(page));
  }

  FIELDS(Ref<RecipeCells>, Pages_);
  FIELDS(Ref<RecipeCategoryWindow>, Categories_);
  FIELDS(std::vector<Ref<TabButton>>, Tabs_);  // by RecipeChoice::Tab
  FIELDS(Ref<Sprite>, ReserveButtonSprite_);
  FIELDS(Ref<PopupList>, PopSort_);
  FIELDS(Ref<Label>, LabelCategory_);
  FIELDS(Ref<Object>, ChooseDishObject_);  // parent of the large picture of the selected dish
  FIELDS(Ref<DishFacts>, Facts_);

  std::shared_ptr<state::Stove> stove_;  // null while all are full
  state::RecipeChoice choice_;
  std::shared_ptr<state::Dish> dish_;  // null only in an empty list
  Ref<RecipeCell> chosen_;
};
COMPONENT(RecipesPage)

namespace {

bool HasFoodFor(const state::Dish& dish) {
  return state::ThePlayer().foods->HasFoods(dish.recipe.required_foods);
}

}  // namespace

// Not a coroutine itself: it stores its argument at once and hands back the routine of ShowList,
// which works on the members alone.
Routine RecipesPage::Show(ShowRecipes what) {
  stove_ = what.stove ? what.stove : state::ThePlayer().cafe->FindRecommendedStove();
  choice_ = what.choice;
  Pages_->did_tap = Guard(this, [this](RecipeCell& cell) { Choose(cell); });
  return ShowList();
}

// --- the list ---

Routine RecipesPage::ShowList() {
  auto dishes = choice_.Dishes();
  // An empty result resets tab and category to their defaults and asks once more. For example, an
  // event tab without dishes ends as the default list, in the order chosen before.
  if (dishes.empty()) {
    choice_ = {.dish = choice_.dish, .order = choice_.order};
    dishes = choice_.Dishes();
  }
  ShowChoice();
  co_await Pages_->Show(std::move(dishes));
  RecipeCell* cell = Pages_->Find(choice_.dish);
  // The wanted dish may not be in this list; the first one then takes its place, and Choose
  // overwrites choice_.dish with it.
  if (!cell) cell = Pages_->First();
  if (!cell) co_return;
  Choose(*cell);
  Pages_->TurnTo(*cell);
}

// Shows the selected tab, category and order.
void RecipesPage::ShowChoice() {
  TabButton::Open(Tabs_, choice_.tab);
  LabelCategory_->SetText(state::kDishCategoryName[static_cast<size_t>(choice_.category)]);
  // Inverse of OnSort, which turns the index of the item back into an Order.
  PopSort_->SetValue(PopSort_->items()[static_cast<size_t>(choice_.order)]);
}

void RecipesPage::ShowTab(state::RecipeChoice::Tab tab) {
  if (choice_.tab == tab) return;
  choice_.tab = tab;
  Start(ShowList());
}

void RecipesPage::OnSort() {
  // A negative index counts as order 0.
  const state::RecipeChoice::Order order{std::max(PopSort_->Index(), 0)};
  // Stores the new order and compares the old one with it. A change from 0 to 2 goes on; 2 again
  // stops here with no cell moved.
  if (std::exchange(choice_.order, order) == order) return;
  Pages_->Arrange(choice_.Dishes());
  if (chosen_) Pages_->TurnTo(*chosen_);
}

Routine RecipesPage::ChooseCategory() {
  // Without a choice the routine ends here, and category and list stay as they are.
  choice_.category = co_await Categories_->Ask();
  co_await ShowList();
}

// Shows the dish in large, with the facts about it.
void RecipesPage::Choose(RecipeCell& cell) {
  if (chosen_) chosen_->SetChosen(false);
  cell.SetChosen(true);
  chosen_ = cell;
  dish_ = cell.Data();
  choice_.dish = dish_->DishId();

  Facts_->Show(*dish_, state::SpecialEfficacy::OfClerks(dish_->recipe.RequiredFoodIds()));
  // Only a wait above zero counts. With 5 minutes left the button shows Text_Reservation, but
  // without the foods it shows Text_FoodCollect whatever the stove does.
  const bool is_waiting = stove_ && stove_->GetWaitTime() > base::Duration();
  ReserveButtonSprite_->SetPicture(!HasFoodFor(*dish_) ? "Text_FoodCollect"
                                   : is_waiting        ? "Text_Reservation"
                                                       : "Text_Cooking");
  ReserveButtonSprite_->UseNaturalSize();
  for (const auto& before : ChooseDishObject_->children()) before->Destroy();
  RecipeCell::Create(*ChooseDishObject_, dish_).Enlarge();
}

// --- cooking the dish ---

void RecipesPage::OnDish() {
  if (!dish_) return;
  // Foods are checked before the stove, so full stoves are only reported for a dish that could
  // otherwise be cooked.
  if (!HasFoodFor(*dish_)) return GoOn(ShowFoodPlaces{dish_});
  Start(stove_ ? Cook() : MakeRoom());
}

Routine RecipesPage::Cook() {
  co_await StartCooking(stove_, dish_->recipe);
  window_->Close();
}

Routine RecipesPage::MakeRoom() {
  if (state::ThePlayer().cafe->HasFinishedStove()) {
    co_await Closed(OkWindow::Open("コンロがいっぱいです。\n完成した料理を回収してください。"));
    window_->Close();
    co_return;
  }
  if (!co_await SaysYes(YesNoWindow::Open("コンロがいっぱいです。\n作成中の料理を完成させますか？"))) {
    co_return;
  }
  const auto stove = state::ThePlayer().cafe->FindNextFinishedStove();
  // The page closes only when the dish was really finished. Without a stove, or if the player
  // declines or lacks gems, it stays open with its selection.
  if (stove && co_await FinishAtOnce(stove)) window_->Close();
}

}  // namespace game
