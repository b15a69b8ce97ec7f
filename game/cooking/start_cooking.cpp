/*
 * Starts a dish on a stove, or finishes a running one early. During CreateDishStep both work on
 * the local state alone; otherwise the server is asked first, and spending is logged only after it
 * agrees. The result is true only if the dish was started or finished, so callers can tell a
 * refusal from success.
 */
#include "game/cooking/start_cooking.h"

#include <algorithm>
#include <cstdint>

#include "game/api/cooking_api.h"
#include "game/cooking/screens.h"
#include "game/net/analytics.h"
#include "game/purchase/screens.h"
#include "state/cafe/cafe.h"
#include "state/cards/special_efficacy.h"
#include "state/common/server_time.h"
#include "state/cooking/food_stock.h"
#include "state/cooking/stove.h"
#include "state/player/player.h"
#include "state/story/tutorial_steps.h"
#include "wire/structures/master_items.h"

namespace game {
namespace {

using Analytics::SendSpend;
using Analytics::SpendCategory;

// --- in the tutorial, without the server ---

void CookInTutorial(state::Stove& stove, const state::Recipe& dish) {
  state::ThePlayer().foods->TakeFoods(dish.required_foods);
  const base::Duration cut = state::SpecialEfficacy::OfClerks(dish.RequiredFoodIds()).cooking_speed_up;
  // Never below zero: 5 minutes with a cut of 7 take 0, not -2.
  const base::Duration time = std::max(dish.creation_time - cut, base::Duration());
  // Cooking begins after what already waits: with 10 minutes of wait and 3 of cooking it ends in
  // 13. The wait is read before AddCooking, so it doesn't include this dish.
  const auto cooking = std::make_shared<state::Cooking>(
      1, dish.dish_id, state::DateTimeNow() + stove.GetWaitTime() + time, dish.creation_count);
  cooking->ForceCookContinue();
  stove.AddCooking(cooking);
}

void FinishInTutorial(state::Stove& stove) {
  state::Tutorials::EndWait();
  stove.CurrentCooking()->ForceCookEnd();
}

}  // namespace

api::Outcome StartCooking(std::shared_ptr<state::Stove> stove, state::Recipe dish) {
  if (state::Tutorials::Running<state::CreateDishStep>()) {
    CookInTutorial(*stove, dish);
  } else {
    if (!co_await CookingApi::Set(stove->saved_id, dish.dish_id)) co_return false;
    dish.IsEventDish() ? SendSpend(SpendCategory::CreateDishEvent, "イベント料理作成")
                       : SendSpend(SpendCategory::CreateDishNormal, "通常料理作成");
  }
  state::ThePlayer().cafe->did_change_dishes(stove->piece_id);
  co_return true;
}

api::Outcome FinishAtOnce(std::shared_ptr<state::Stove> stove) {
  // Read once, so that the offer and the way of finishing agree even if the step changes while the
  // question is open.
  const bool is_tutorial = state::Tutorials::Running<state::CreateDishStep>();
  // The stove must have a current cooking, which is used below without a test.
  const auto cooking = stove->CurrentCooking();
  const state::FinishOffer offer =
      is_tutorial ? state::FinishOffer::ForTutorial()
                  : state::FinishOffer::For(cooking->end_cook_time - state::DateTimeNow());
  if (!co_await Ask(AskToFinish{cooking->dish_id, offer})) co_return false;
  if (is_tutorial) {
    FinishInTutorial(*stove);
    co_return true;
  }
  // A cost of 30 with 12 owned leaves 18 missing, and no request is sent.
  if (const int64_t missing = offer.cost - offer.owned; missing > 0) {
    Open(ShowLackOfGems{missing});
    co_return false;
  }
  if (!co_await CookingApi::PromptlyComplete(stove->saved_id)) co_return false;
  offer.item ? SendSpend(SpendCategory::CafeItem, offer.item->_name)
             : SendSpend(SpendCategory::Gem, "料理時短");
  co_return true;  // the café notices it by itself, and shows how the dish comes out of the pot
}

}  // namespace game
