/*
 * Makes a cell for a dish and dresses it by grade: Init picks one crown and one frame, and Enlarge
 * later adapts the result for display above a list.
 */
#include "game/cooking/ui_recipe_item.h"

#include <array>

#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/dish_data.h"

namespace game {
namespace {

// By grade.
constexpr std::array<std::string_view, 4> kFrames = {"BG_NormalFrame", "BG_BronzFrame", "BG_SilverFrame",
                                                     "BG_GoldFrame"};

}  // namespace

COMPONENT(UIRecipeItem)

UIRecipeItem& UIRecipeItem::Create(Object& parent, std::shared_ptr<state::DishData> dish) {
  auto& cell = *InstantiateAs<UIRecipeItem>("cooking/RecipeItem", &parent);
  cell.Init(std::move(dish));
  return cell;
}

void UIRecipeItem::Init(std::shared_ptr<state::DishData> dish) {
  data_ = std::move(dish);
  const auto grade = static_cast<size_t>(data_->grade.level);
  Dish_->SetSpriteDish(data_->DishId());
  // Both lookups are bounded, so a grade past the end keeps what the layout has. A negative level
  // turns into a huge size_t and is skipped as well.
  if (grade < Crown_.size()) Crown_[grade]->SetActive(true);
  if (grade < kFrames.size()) Frame_->SetPicture(kFrames[grade]);
}

void UIRecipeItem::Enlarge() {
  // Builds on the name that Init set, such as "BG_GoldFrame" to "BG_GoldFrameL". A second call
  // would add another "L", so call this once.
  Frame_->SetPicture(Frame_->name() + "L");
  Frame_->UseNaturalSize();
  Dish_->object().SetScale({1.2f, 1.2f, 1});
  // Moves all the crowns, shown or not, which saves looking up the grade again.
  for (const auto& crown : Crown_) crown->SetPosition({74, 45, 0});
  PartOf<Button>(object()).area().SetEnabled(false);
}

}  // namespace game
