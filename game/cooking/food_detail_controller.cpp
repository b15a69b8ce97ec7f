// The page of one food: where to find it, and what can be made of it.

#include <fmt/format.h>

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/cooking/recipe_pages.h"
#include "game/cooking/screens.h"
#include "game/cooking/ui_recipe_item.h"
#include "state/cafe/cafe_info.h"
#include "state/cooking/cafe_dish_info.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/food_data.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"
#include "state/puzzle/puzzle_stage_info.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

// A tap on a dish leads to the page on which it is cooked.
class FoodDetailController : public PageFor<ShowOneFood> {
 public:
  Routine Show(ShowOneFood what) override;

 private:
  void ShowFood(const state::FoodData& food);

  FIELDS(Ref<UISpriteAssetBundle>, SpriteFoodIcon_);
  FIELDS(Ref<Label>, LabelFoodName_, LabelFoodPick_, LabelFoodCount_);
  FIELDS(Ref<RecipePages>, Pages_);
};
COMPONENT(FoodDetailController)

namespace {

// The dishes that need a food, and that the café's level allows.
std::vector<std::shared_ptr<state::DishData>> DishesOf(wire::Id<wire::Food> food_id) {
  std::vector<std::shared_ptr<state::DishData>> dishes;
  const state::GameDataInfo& player = state::GameDataInfo::Inst();
  for (const auto* need :
       state::master::All(&wire::NeedFood::_selectable_id, food_id, &wire::NeedFood::_selectable_type,
                          static_cast<int32_t>(wire::SymbolDefine::NeedFood::Food))) {
    auto dish = player.cafe_info->dishes->GetOrBeginners(need->_dish_id);
    if (dish->data.creation_level <= player.user->user_status.cafe_level) dishes.push_back(std::move(dish));
  }
  return dishes;
}

}  // namespace

Routine FoodDetailController::Show(ShowOneFood what) {
  ShowFood(*what.food);
  Pages_->did_tap = Guard(this, [this](UIRecipeItem& cell) {
    manager_->Show(ShowDish{cell.Data(), state::GameDataInfo::Inst().cafe_info->GetRecommendedStove()});
  });
  return Pages_->Show(DishesOf(what.food->cafe_food_id));
}

void FoodDetailController::ShowFood(const state::FoodData& food) {
  SpriteFoodIcon_->SetSpriteCafeFood(food.cafe_food_id);
  LabelFoodName_->SetText(food.food_name);
  LabelFoodCount_->SetText(fmt::to_string(food.count));
  const auto stages = state::GameDataInfo::Inst().stage_info->GetStagesWithFood(food.puzzle_food_id, 1);
  LabelFoodPick_->SetText(stages.empty() ? "現在取得できません" : stages.front()->stage_name);
}

}  // namespace game
