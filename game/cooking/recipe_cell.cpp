/*
 * Draws a dish as a cell whose crown and frame follow its grade. Create makes the cell and fills
 * it through Init; Enlarge then turns a filled cell into a larger one that can't be tapped.
 */
#include "game/cooking/recipe_cell.h"

#include <array>
#include <string_view>
#include <utility>

#include "engine/object/description.h"
#include "engine/ui/button.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"
#include "state/cooking/dish.h"

namespace game {
namespace {

// By grade.
constexpr std::array<std::string_view, 4> kFrames = {"BG_NormalFrame", "BG_BronzeFrame", "BG_SilverFrame",
                                                     "BG_GoldFrame"};

}  // namespace

COMPONENT(RecipeCell)

RecipeCell& RecipeCell::Create(Object& parent, std::shared_ptr<state::Dish> dish) {
  auto& cell = *InstantiateAs<RecipeCell>("cooking/RecipeCell", &parent);
  cell.Init(std::move(dish));
  return cell;
}

void RecipeCell::Init(std::shared_ptr<state::Dish> dish) {
  dish_ = std::move(dish);
  const auto grade = static_cast<size_t>(dish_->grade.level);
  Dish_->SetSpriteDish(dish_->DishId());
  // Only switches a crown on, so the others must be off beforehand. A grade beyond the array shows
  // none.
  if (grade < Crown_.size()) Crown_[grade]->SetActive(true);
  // Grade 2 gives "BG_SilverFrame"; from 4 on, the frame stays as it was.
  if (grade < kFrames.size()) Frame_->SetPicture(kFrames[grade]);
}

void RecipeCell::Enlarge() {
  // Builds on the frame's current name, "BG_GoldFrame" giving "BG_GoldFrameL", so Init has to come
  // first.
  Frame_->SetPicture(Frame_->name() + "L");
  Frame_->UseNaturalSize();
  Dish_->object().SetScale({1.2f, 1.2f, 1});
  // Moves all crowns, so it needn't know which one is shown.
  for (const auto& crown : Crown_) crown->SetPosition({74, 45, 0});
  PartOf<Button>(object()).area().SetEnabled(false);
}

}  // namespace game
