/*
 * Fills a grid with one icon per food, copied from a template object, and empties it again.
 */
#include "game/cards/clerk_ui_base.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cards/clerk_food_icon.h"

namespace game {

void ClerkUIBase::Describe(Description& d) {
  RarityStar::Describe(d);
  d.Optionals<&ClerkUIBase::SpecialtyGrid_, &ClerkUIBase::BaseFoodObject_>();
}

// Adds to the icons already there, so a new card's foods need ClearSpecialtyFood first.
void ClerkUIBase::SetSpecialtyFood(int rarity, const std::vector<uint64_t>& food_ids) {
  for (const uint64_t food : food_ids) {
    Object& icon = Instantiate(*BaseFoodObject_, &SpecialtyGrid_->object());
    icon.SetActive(true);
    PartOf<ClerkFoodIcon>(icon).Init(rarity, food);
  }
  SpecialtyGrid_->Reposition();
}

void ClerkUIBase::ClearSpecialtyFood() {
  // A reference, so the loop sees the list shrink as icons are destroyed.
  const auto& icons = SpecialtyGrid_->object().children();
  while (!icons.empty()) icons.front()->DestroyNow();
}

}  // namespace game
