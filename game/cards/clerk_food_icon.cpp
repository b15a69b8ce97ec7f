/*
 * Fills two small parts of the card screens, a food icon with its ground and a page counter, from
 * the values that the caller passes in.
 */
#include "game/cards/clerk_food_icon.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"

namespace game {

void ClerkFoodIcon::Describe(Description& d) {
  d.Fields<&ClerkFoodIcon::FoodIcon_>();
  d.Optionals<&ClerkFoodIcon::FoodBackground_>();
}
COMPONENT(ClerkFoodIcon)

void ClerkFoodIcon::Init(int rarity, uint64_t food_id) {
  FoodIcon_->SetSpriteCafeFood(food_id);
  // The ground is optional in the layout. Rarity 3 gets CardRBG1, 4 and above CardSRBG1, lower
  // ones CardBG1.
  if (FoodBackground_)
    FoodBackground_->SetPicture(rarity == 3 ? "CardRBG1" : rarity > 3 ? "CardSRBG1" : "CardBG1");
}

COMPONENT(ClerkPage)

void ClerkPage::Init(int max_count) {
  PartOf<Label>(object(), "Label_PageMax").SetText(std::to_string(max_count));
}

void ClerkPage::UpdatePage(int page) {
  PartOf<Label>(object(), "Label_Page").SetText(std::to_string(page));
}

}  // namespace game
