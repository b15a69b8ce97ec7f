#include "game/cooking/start_cooking.h"

#include <algorithm>

#include "game/api/cooking_api.h"
#include "game/net/analytics_controller.h"
#include "state/cafe/cafe_info.h"
#include "state/cafe/furniture_info.h"
#include "state/cards/special_efficacy.h"
#include "state/common/server_time.h"
#include "state/cooking/dish_data.h"
#include "state/cooking/food_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/story/create_dish.h"

namespace game {
namespace {

// In the tutorial the server hears nothing of it.
void CookInTutorial(StoveData& stove, const DishMasterData& dish) {
  GameDataInfo::Inst().food_info->TakeFoods(dish.required_food_list);
  const base::Span cut = SpecialEfficacy::OfClerks(dish.RequiredFoodIds()).cooking_speed_up;
  const base::Span time = std::max(dish.creation_time - cut, base::Span());
  const auto cooking = std::make_shared<CookingData>(
      1, dish.dish_id, DateTimeNow() + stove.GetWaitTime() + time, dish.creation_count);
  cooking->ForceCookContinue();
  stove.AddCook(cooking);
}

void Report(const DishMasterData& dish) {
  using AnalyticsController::SpendCategory;
  if (dish.IsEventDish()) {
    AnalyticsController::SendSpend(SpendCategory::CreateDishEvent, "イベント料理作成");
  } else {
    AnalyticsController::SendSpend(SpendCategory::CreateDishNormal, "通常料理作成");
  }
}

}  // namespace

bool StartCooking(std::shared_ptr<StoveData> stove, const DishData& dish, std::function<void()> did_end) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (!player.food_info->HasFoods(dish.data.required_food_list)) return false;

  const auto when_cooking = [stove, cafe = player.cafe_info, did_end] {
    cafe->did_change_dishes(stove->unique_index);
    did_end();
  };
  if (TutorialManager::Util::Running<CreateDish>()) {
    CookInTutorial(*stove, dish.data);
    when_cooking();
    return true;
  }
  const uint64_t placed = player.cafe_info->furniture->GetServerUniqueId(stove->unique_index);
  CookingApi::Set(placed, dish.DishId(), [=, master = dish.data](bool is_ok) {
    if (!is_ok) return did_end();
    Report(master);
    when_cooking();
  });
  return true;
}

}  // namespace game
