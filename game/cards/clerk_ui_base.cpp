#include "game/cards/clerk_ui_base.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/cards/clerk_food_icon.h"

namespace game {

void ClerkUIBase::Describe(Description& d) {
  RarityStar::Describe(d);
  d.Optionals<&ClerkUIBase::ForteGrid_, &ClerkUIBase::BaseFoodObject_>();
}

void ClerkUIBase::SetForteFood(int rarity, const std::vector<uint64_t>& foodIds) {
  for (const uint64_t food : foodIds) {
    Object& icon = Instantiate(*BaseFoodObject_, &ForteGrid_->object());
    icon.SetActive(true);
    PartOf<ClerkFoodIcon>(icon).Init(rarity, food);
  }
  ForteGrid_->Reposition();
}

void ClerkUIBase::ClearForteFood() {
  const auto& icons = ForteGrid_->object().children();
  while (!icons.empty()) icons.front()->DestroyNow();
}

}  // namespace game
