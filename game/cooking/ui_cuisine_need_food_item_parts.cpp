/*
 * Builds one row of a recipe's needs under a given parent and fills it once from the player's
 * stock; a later change of the stock needs a new row.
 */
#include "game/cooking/ui_cuisine_need_food_item_parts.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/cooking/game_data_food_info.h"
#include "state/player/game_data_info.h"

namespace game {

void UICuisineNeedFoodItemParts::Describe(Description& d) {
  d.Fields<&UICuisineNeedFoodItemParts::SpNeedFood_, &UICuisineNeedFoodItemParts::LblNeedFood_,
           &UICuisineNeedFoodItemParts::SpLock_>();
}
COMPONENT(UICuisineNeedFoodItemParts)

UICuisineNeedFoodItemParts& UICuisineNeedFoodItemParts::Create(Object& parent,
                                                               const CuisineMasterData::RequiredFood& food) {
  auto& row = *InstantiateAs<UICuisineNeedFoodItemParts>("Prefabs/MainMenu/NeedFoodItem", &parent);
  row.Show(food);
  return row;
}

void UICuisineNeedFoodItemParts::Show(const CuisineMasterData::RequiredFood& food) {
  const int owned = GameDataInfo::Inst().FoodInfo->GetCount(food.id);
  SpNeedFood_->SetSpriteCafeFood(food.id);
  // The need comes first and the holding second, so needing 5 and owning 12 reads "5/12".
  LblNeedFood_->SetText(fmt::format("{}/{}", food.count, owned));
  // Owning exactly enough counts as enough: with a need of 5, the mark shows at 4 and is hidden at
  // 5.
  SpLock_->SetActive(owned < food.count);
}

}  // namespace game
