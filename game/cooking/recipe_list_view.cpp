/*
 * Shows the current filter and the selected dish around the recipe list. ShowChoice and ShowDish
 * only draw what they are given and keep no choice of their own. Enum values serve as indices, so
 * the category names, the sort items and the button pictures must follow the order of their enums.
 */
#include "game/cooking/recipe_list_view.h"

#include <array>

#include "engine/object/description.h"
#include "game/cooking/ui_recipe_item.h"
#include "state/cards/special_efficacy.h"
#include "state/cooking/dish_data.h"

namespace game {
namespace {

// By Face.
constexpr std::array<std::string_view, 3> kFaces = {"Text_Cocking", "Text_Reservation", "Text_FoodCollect"};

}  // namespace

void RecipeListView::Describe(Description& d) {
  d.Fields<&RecipeListView::SpriteNormalTab_, &RecipeListView::SpriteEventTab_, &RecipeListView::PopSort_,
           &RecipeListView::LabelCategory_, &RecipeListView::ChooseDishObject_>();
  d.FieldsOf(&RecipeListView::facts_);
  d.Fields<&RecipeListView::ReserveButtonSprite_>();
}
COMPONENT(RecipeListView)

void RecipeListView::ShowChoice(const RecipeChoice& choice) {
  SpriteNormalTab_->SetLit(choice.tab == RecipeChoice::Tab::Normal);
  SpriteEventTab_->SetLit(choice.tab == RecipeChoice::Tab::Event);
  LabelCategory_->SetText(CafeDefine::kDishCategoryName[static_cast<size_t>(choice.category)]);
  PopSort_->SetValue(PopSort_->items()[static_cast<size_t>(choice.order)]);
}

void RecipeListView::ShowDish(std::shared_ptr<DishData> dish, Face face) {
  facts_.Show(*dish, SpecialEfficacy::OfClerks(dish->data.RequiredFoodIds()));
  // Face::CollectFood has the value 2, which gives Text_FoodCollect.
  ReserveButtonSprite_->SetPicture(kFaces[static_cast<size_t>(face)]);
  ReserveButtonSprite_->UseNaturalSize();

  // Earlier pictures are removed before Create; afterwards the loop would take the new one along.
  for (const auto& before : ChooseDishObject_->children()) before->Destroy();
  UIRecipeItem::Create(*ChooseDishObject_, std::move(dish)).Enlarge();
}

}  // namespace game
