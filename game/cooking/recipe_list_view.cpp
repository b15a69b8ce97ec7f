#include "game/cooking/recipe_list_view.h"

#include <array>

#include "engine/object/description.h"
#include "game/cooking/ui_recipe_item.h"
#include "state/cards/special_efficacy.h"
#include "state/cooking/cuisine_data.h"

namespace game {
namespace {

// By Face.
constexpr std::array<std::string_view, 3> kFaces = {"Text_Cocking", "Text_Reservation", "Text_FoodCollect"};

}  // namespace

void RecipeListView::Describe(Description& d) {
  d.Fields<&RecipeListView::SpNormalTab_, &RecipeListView::SpEventTab_, &RecipeListView::PopSort_,
           &RecipeListView::LblCategory_, &RecipeListView::chooseCuisineObj_>();
  d.FieldsOf(&RecipeListView::facts_);
  d.Fields<&RecipeListView::reserveBtnSprite_>();
}
COMPONENT(RecipeListView)

void RecipeListView::ShowChoice(const RecipeChoice& choice) {
  SpNormalTab_->SetLit(choice.tab == RecipeChoice::Tab::Normal);
  SpEventTab_->SetLit(choice.tab == RecipeChoice::Tab::Event);
  LblCategory_->SetText(CafeDefine::CuisineCategoryName[static_cast<size_t>(choice.category)]);
  PopSort_->SetValue(PopSort_->items()[static_cast<size_t>(choice.order)]);
}

void RecipeListView::ShowDish(std::shared_ptr<CuisineData> dish, Face face) {
  facts_.Show(*dish, SpecialEfficacy::GetEfficaryClerkResult(dish->data.RequiredFoodIds()));
  reserveBtnSprite_->SetPicture(kFaces[static_cast<size_t>(face)]);
  reserveBtnSprite_->UseNaturalSize();

  for (const auto& before : chooseCuisineObj_->children()) before->Destroy();
  UIRecipeItem::Create(*chooseCuisineObj_, std::move(dish)).Enlarge();
}

}  // namespace game
