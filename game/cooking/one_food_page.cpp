// The page of one food: where to find it, and what can be made of it.

#include <fmt/format.h>

#include <cstdint>
#include <memory>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/recipe_cell.h"
#include "game/cooking/recipe_cells.h"
#include "game/cooking/screens.h"
#include "state/cafe/cafe.h"
#include "state/cooking/cafe_dishes.h"
#include "state/cooking/dish.h"
#include "state/cooking/food.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/puzzle/puzzle_stages.h"
#include "state/tables/master.h"
#include "wire/structures/master_dishes.h"

namespace game {

// A tap on a dish leads to the page on which it is cooked.
class OneFoodPage : public PageFor<ShowOneFood> {
 public:
  Routine Show(ShowOneFood what) override;

 private:
  void ShowFood(const state::Food& food);

  FIELDS(Ref<BundleSprite>, SpriteFoodIcon_);
  FIELDS(Ref<Label>, LabelFoodName_, LabelFoodPick_, LabelFoodCount_);
  FIELDS(Ref<RecipeCells>, Pages_);
};
COMPONENT(OneFoodPage)

namespace {

// The dishes that need a food, and that the café's level allows.
std::vector<std::shared_ptr<state::Dish>> DishesOf(wire::Id<wire::Food> food_id) {
  std::vector<std::shared_ptr<state::Dish>> dishes;
  const state::Player& player = state::ThePlayer();
  for (const auto* need :
       state::master::Where(&wire::NeedFood::_selectable_id, uint64_t{food_id},
                            &wire::NeedFood::_selectable_type, static_cast<int32_t>(wire::NeedKind::Food))) {
    auto dish = player.cafe->dishes->GetOrBeginners(need->_dish_id);
    if (dish->recipe.creation_level <= player.user->status.cafe_level) dishes.push_back(std::move(dish));
  }
  return dishes;
}

}  // namespace

Routine OneFoodPage::Show(ShowOneFood what) {
  ShowFood(*what.food);
  Pages_->did_tap = Guard(this, [this](RecipeCell& cell) {
    window_->Show(ShowDish{cell.Data(), state::ThePlayer().cafe->FindRecommendedStove()});
  });
  return Pages_->Show(DishesOf(what.food->cafe_food_id));
}

void OneFoodPage::ShowFood(const state::Food& food) {
  SpriteFoodIcon_->SetSpriteCafeFood(food.cafe_food_id);
  LabelFoodName_->SetText(food.food_name);
  LabelFoodCount_->SetText(fmt::to_string(food.count));
  const auto stages = state::ThePlayer().stages->GetStagesWithFood(food.puzzle_food_id, 1);
  LabelFoodPick_->SetText(stages.empty() ? "現在取得できません" : stages.front()->stage_name);
}

}  // namespace game
