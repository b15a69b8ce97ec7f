/*
 * Runs the window of takeout guests: it lays out their places when it opens and carries out what
 * the player taps there. ShowPlaces picks the guests and gives each place callbacks that lead to
 * Deliver, Refuse and Cook. The number of places is fixed from then on; OnFrame just hands free
 * ones to guests who have come and have none. The places redraw themselves, so nothing here has to
 * tell them of a change.
 */
#include "game/orders/ui_takeout_order_controller.h"

#include <algorithm>
#include <optional>

#include "engine/ui/layouts.h"
#include "game/api/customer_api.h"
#include "game/frame/cafe_dialog_manager.h"
#include "game/orders/order_detail_reward_effect.h"
#include "game/orders/ui_takeout_order_item.h"
#include "game/uikit/input_manager.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/recipe_choice.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"

namespace game {
namespace {

const CafeOrderInfo& Takeouts() {
  return *GameDataInfo::Inst().CafeInfo->Order;
}

}  // namespace

void UITakeoutOrderController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UITakeoutOrderController::Grid_, &UITakeoutOrderController::RewardEffect_>();
  d.Handlers<&UITakeoutOrderController::OnClose>();
}
COMPONENT(UITakeoutOrderController)

void UITakeoutOrderController::Create() {
  auto& window = *InstantiateAs<UITakeoutOrderController>("Cafe/UI/UI_TakeoutOrder");
  window.ShowPlaces();
  window.Init();
  window.SetOverlay();
}

void UITakeoutOrderController::ShowPlaces() {
  // A copy, so that sorting and cutting leave the café's own list as it is.
  auto people = Takeouts().TakeoutConditions;
  // False sorts before true, so guests who are here lead; they share one time, and the stable sort
  // keeps their order. With A due at 12:10, B here and C due at 12:05, the result is B, C, A.
  std::ranges::stable_sort(people, {}, [](const auto& person) {
    const bool is_here = UITakeoutOrderItem::OrderOf(*person) != nullptr;
    return std::pair(!is_here, is_here ? base::DateTime::Min() : person->ArrivalTime);
  });
  people.resize(std::min(people.size(), static_cast<size_t>(std::max(Takeouts().TakeOutAppearCount, 0))));
  for (const auto& person : people) {
    auto& place = UITakeoutOrderItem::Create(Grid_->object(), person);
    place.DidDeliver = Guard(this, [this](Order order) { Start(Deliver(std::move(order))); });
    place.DidRefuse = Guard(this, [this](Order order) { Start(Refuse(std::move(order))); });
    place.DidCook = Guard(this, [this](Order order) { Cook(order->DishId); });
    places_.emplace_back(place);
  }
  Grid_->Reposition();
}

// More people may know the café than it has places; whoever comes takes a free one.
void UITakeoutOrderController::OnFrame(float) {
  for (const auto& person : Takeouts().TakeoutConditions) {
    const auto is_his = [&](const auto& place) { return place->Person() == person; };
    if (!UITakeoutOrderItem::OrderOf(*person) || std::ranges::any_of(places_, is_his)) continue;
    // A place notices its guest's order in its own OnFrame, so IsFree alone could give away the
    // place of somebody who has just come. The second check also keeps two newcomers off one place
    // in the same pass.
    const auto free = std::ranges::find_if(places_, [](const auto& place) {
      return place->IsFree() && !UITakeoutOrderItem::OrderOf(*place->Person());
    });
    if (free != places_.end()) (*free)->SetPerson(person);
  }
}

Routine UITakeoutOrderController::Deliver(Order order) {
  const auto reward = co_await Called<std::optional<OrderRewardData>>([&](auto tell) {
    CustomerApi::DeliveryTakeout(order->ArrivalCustomerId, [tell](const OrderRewardData* earned) {
      tell(earned ? std::optional(*earned) : std::nullopt);
    });
  });
  // Without a reward the order does not count as finished, and no effect is shown.
  if (!reward) co_return;
  if (order->DidFinished) order->DidFinished();
  // Lives until the routine ends, and so spans the whole effect.
  const ButtonsHeld held;
  co_await Called([&](auto end) { RewardEffect_->ShowAddRewardEffect(*reward, end); });
}

Routine UITakeoutOrderController::Refuse(Order order) {
  // DidFinished runs after a successful answer, and may be unset.
  if (co_await CustomerApi::ForceClosedTakeout(order->ArrivalCustomerId) && order->DidFinished)
    order->DidFinished();
}

void UITakeoutOrderController::Cook(uint64_t dish) {
  Close([dish] {
    CafeDialogManager::Open(CafeDefine::DialogView::RecipeList,
                            {std::shared_ptr<StoveData>(), RecipeChoice::Of(dish)});
  });
}

}  // namespace game
