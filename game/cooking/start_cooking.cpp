#include "game/cooking/start_cooking.h"

#include <algorithm>

#include "game/api/cooking_api.h"
#include "game/net/analytics_controller.h"
#include "state/cafe/furniture_info.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cards/special_efficacy.h"
#include "state/common/server_time.h"
#include "state/cooking/cuisine_data.h"
#include "state/cooking/game_data_food_info.h"
#include "state/cooking/stove_data.h"
#include "state/player/game_data_info.h"
#include "state/story/create_dish.h"

namespace game {
namespace {

// In the tutorial the server hears nothing of it.
void CookInTutorial(StoveData& stove, const CuisineMasterData& dish) {
  GameDataInfo::Inst().FoodInfo->MinusFood(dish.requiredFoodList);
  const base::Span cut = SpecialEfficacy::GetEfficaryClerkResult(dish.RequiredFoodIds()).CookingSpeedUp;
  const base::Span time = std::max(dish.creationTime - cut, base::Span());
  const auto cooking = std::make_shared<CookData>(
      1, dish.cuisineId, DateTimeNow() + stove.GetWaitTime() + time, dish.creationCount);
  cooking->ForceCookContinue();
  stove.AddCook(cooking);
}

void Report(const CuisineMasterData& dish) {
  using AnalyticsController::SpendCategory;
  if (dish.isEventCuisine()) {
    AnalyticsController::SendSpend(SpendCategory::CreateDishEvent, "イベント料理作成");
  } else {
    AnalyticsController::SendSpend(SpendCategory::CreateDishNormal, "通常料理作成");
  }
}

}  // namespace

bool StartCooking(std::shared_ptr<StoveData> stove, const CuisineData& dish, std::function<void()> didEnd) {
  const GameDataInfo& player = GameDataInfo::Inst();
  if (!player.FoodInfo->IsNeedFoodFill(dish.data.requiredFoodList)) return false;

  const auto when_cooking = [stove, cafe = player.CafeInfo, didEnd] {
    cafe->DidChangeDishes(stove->UniqueIndex);
    didEnd();
  };
  if (TutorialManager::Util::Running<CreateDish>()) {
    CookInTutorial(*stove, dish.data);
    when_cooking();
    return true;
  }
  const uint64_t placed = player.CafeInfo->Furniture->GetServerUniqueId(stove->UniqueIndex);
  CookingApi::Set(placed, dish.CuisineId(), [=, master = dish.data](bool isOk) {
    if (!isOk) return didEnd();
    Report(master);
    when_cooking();
  });
  return true;
}

}  // namespace game
