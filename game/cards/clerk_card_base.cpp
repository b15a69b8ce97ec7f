/*
 * Fills a grid with one icon for each specialty food, copied from a template object, and empties
 * it again.
 */
#include "game/cards/clerk_card_base.h"

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"

namespace game {

// A food of a card's specialty, on the background of the card's rarity.
class ClerkFoodIcon : public Component {
 public:
  void Show(int rarity, wire::Id<wire::Food> food) {
    FoodIcon_->SetSpriteCafeFood(food);
    FoodBackground_->SetPicture(rarity == 3 ? "CardRBG1" : rarity > 3 ? "CardSRBG1" : "CardBG1");
  }

 private:
  FIELDS(Ref<BundleSprite>, FoodIcon_);
  FIELDS(Ref<Sprite>, FoodBackground_);
};
COMPONENT(ClerkFoodIcon)

void ClerkCardBase::Describe(Description& d) {
  RarityStars::Describe(d);
  // A layout without foods may leave both out, but then the two methods below must not be called.
  d.Optionals<&ClerkCardBase::SpecialtyGrid_, &ClerkCardBase::BaseFoodObject_>();
}

void ClerkCardBase::SetSpecialtyFood(int rarity, const std::vector<wire::Id<wire::Food>>& foods) {
  for (const auto food : foods) {
    // Copies are added to those already there; to replace them, call ClearSpecialtyFood first.
    Object& icon = Instantiate(*BaseFoodObject_, &SpecialtyGrid_->object());
    icon.SetActive(true);
    PartOf<ClerkFoodIcon>(icon).Show(rarity, food);
  }
  SpecialtyGrid_->Reposition();
}

void ClerkCardBase::ClearSpecialtyFood() {
  // This is a reference to the live list: each DestroyNow must shorten it at once, or the loop
  // wouldn't end.
  const auto& icons = SpecialtyGrid_->object().children();
  while (!icons.empty()) icons.front()->DestroyNow();
}

}  // namespace game
