/*
 * Makes a row for one required food, comparing the recipe's need with what the player holds at
 * that moment.
 */
#include "game/cooking/ui_dish_need_food_item_parts.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/food_info.h"
#include "state/player/game_data_info.h"

namespace game {

COMPONENT(UIDishNeedFoodItemParts)

UIDishNeedFoodItemParts& UIDishNeedFoodItemParts::Create(Object& parent,
                                                         const state::DishMasterData::RequiredFood& food) {
  auto& row = *InstantiateAs<UIDishNeedFoodItemParts>("cooking/NeedFoodItem", &parent);
  row.Show(food);
  return row;
}

void UIDishNeedFoodItemParts::Show(const state::DishMasterData::RequiredFood& food) {
  // Read once and used for both the label and the mark, so the two agree.
  const int owned = state::GameDataInfo::Inst().food_info->GetCount(food.id);
  SpriteNeedFood_->SetSpriteCafeFood(food.id);
  LabelNeedFood_->SetText(fmt::format("{}/{}", food.count, owned));
  // Needing 3 and owning 2 shows the mark; owning 3 hides it, because the recipe takes no more
  // than that.
  SpriteLock_->SetActive(owned < food.count);
}

}  // namespace game
