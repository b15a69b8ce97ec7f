/*
 * Makes a row for one required food and compares the recipe's need with the player's stock. The
 * stock is read once, when the row is created, so the row doesn't follow later changes.
 */
#include "game/cooking/needed_food.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"
#include "state/cooking/food_stock.h"
#include "state/player/player.h"

namespace game {

COMPONENT(NeededFood)

NeededFood& NeededFood::Create(Object& parent, const state::Recipe::RequiredFood& food) {
  auto& row = *InstantiateAs<NeededFood>("cooking/NeededFood", &parent);
  row.Show(food);
  return row;
}

void NeededFood::Show(const state::Recipe::RequiredFood& food) {
  const int owned = state::ThePlayer().foods->GetCount(food.id);
  SpriteNeedFood_->SetSpriteCafeFood(food.id);
  LabelNeedFood_->SetText(fmt::format("{}/{}", food.count, owned));
  // Exactly enough is enough: 5 of 5 shows no lock, 4 of 5 does.
  SpriteLock_->SetActive(owned < food.count);
}

}  // namespace game
