/*
 * Fills the page of one food with its picture, name, count and a stage that yields it, then lists
 * the dishes that use it. The dishes are found through the master table of needs and filtered by
 * the player's level. A tap on one of them opens its cooking page.
 */
#include "game/cooking/food_detail.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/recipe_pages.h"
#include "game/cooking/ui_recipe_item.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/food_data.h"
#include "state/cooking/game_data_cafe_cuisine_data_info.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/game_data_puzzle_stage_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {
namespace {

// What the café's level allows to make of a food.
std::vector<std::shared_ptr<CuisineData>> DishesOf(uint64_t foodId) {
  std::vector<std::shared_ptr<CuisineData>> dishes;
  const GameDataInfo& player = GameDataInfo::Inst();
  // Both columns must match, because the id alone doesn't say that the need is for a food.
  for (const auto* need :
       master::All(&wire::NeedFood::_selectable_id, foodId, &wire::NeedFood::_selectable_type,
                   static_cast<int32_t>(wire::SymbolDefine::NeedFood::Food))) {
    auto dish = player.CafeInfo->CuisineData->GetOrBeginners(need->_dish_id);
    // The limit is inclusive: a dish of level 5 is listed at level 5, but not at 4. The pointer is
    // moved only after the check has read it.
    if (dish->data.creationLevel <= player.User->UserStatus.ReviewsLevel) dishes.push_back(std::move(dish));
  }
  return dishes;
}

}  // namespace

void FoodDetail::Describe(Description& d) {
  // The base adds its own fields first; this class then adds only its own.
  DialogViewControllerBase::Describe(d);
  d.Fields<&FoodDetail::SpFoodIcon_, &FoodDetail::LblFoodName_, &FoodDetail::LblFoodPick_,
           &FoodDetail::LblFoodCount_, &FoodDetail::Pages_>();
}
COMPONENT(FoodDetail)

Routine FoodDetail::Show(ShowOneFood what) {
  ShowFood(*what.food);
  Pages_->DidTap = Guard(this, [this](UIRecipeItem& cell) {
    // The stove is looked up at the tap, not when the page opens, so it fits the state at that
    // time.
    manager_->Show(ShowDish{cell.Data(), GameDataInfo::Inst().CafeInfo->GetRecomendStove()});
  });
  return Pages_->Show(DishesOf(what.food->CafeFoodId));
}

void FoodDetail::ShowFood(const FoodData& food) {
  SpFoodIcon_->SetSpriteCafeFood(food.CafeFoodId);
  LblFoodName_->SetText(food.FoodName);
  LblFoodCount_->SetText(fmt::to_string(food.Count));
  const auto stages = GameDataInfo::Inst().StageInfo->GetUseFoodStage(food.PuzzleFoodId, 1);
  // Only the first stage is named, even if several have the food. With none, the text says that it
  // can't be had at present.
  LblFoodPick_->SetText(stages.empty() ? "現在取得できません" : stages.front()->StageName);
}

}  // namespace game
