// The takeout window: the customers who wait, and their orders.

#include <fmt/format.h>

#include <algorithm>
#include <cstdint>
#include <functional>
#include <memory>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include "engine/draw/label.h"
#include "engine/object/clock.h"
#include "engine/ui/grid.h"
#include "game/api/customer_api.h"
#include "game/assets/bundle_sprite.h"
#include "game/cooking/screens.h"
#include "game/figures/portrait.h"
#include "game/orders/reward_tally.h"
#include "game/orders/screens.h"
#include "game/uikit/all_buttons.h"
#include "game/uikit/motion.h"
#include "state/cafe/cafe.h"
#include "state/common/countdown.h"
#include "state/common/server_time.h"
#include "state/orders/cafe_orders.h"
#include "state/player/player.h"

namespace game {
namespace {

using Order = std::shared_ptr<state::TakeoutOrder>;
using Person = std::shared_ptr<state::OrderCondition>;

// The current order of a customer, or null.
Order OrderOf(const state::OrderCondition& person) {
  if (!person.IsComing()) return nullptr;
  const auto& orders = state::ThePlayer().cafe->orders->TakeoutOrders();
  const auto found = std::ranges::find_if(orders, [&](const Order& order) {
    return order->arrival_customer_id == person.arrival_customer_id &&
           order->status == wire::CustomerStatus::Received;
  });
  return found == orders.end() ? nullptr : *found;
}

}  // namespace

// --- one place at the window ---

// Shows the customer who waits there with an order, or the time until the next one comes. Follows the café's
// state by itself.
class TakeoutPlace : public Component {
 public:
  std::function<void(Order)> did_deliver, did_refuse, did_cook;

  // While no customer waits here, the place can be given to another one.
  void SetPerson(Person person) { person_ = std::move(person); }
  const Person& person() const { return person_; }
  bool IsFree() const { return !order_; }

  void OnStart() override {
    order_ = OrderOf(*person_);
    Show();
  }
  void OnFrame(float delta) override;

  HANDLER(OnDeliver) { Tell(did_deliver); }
  HANDLER(OnCook) { Tell(did_cook); }
  HANDLER(OnRefuse) { Tell(did_refuse); }

 private:
  void Tell(const std::function<void(Order)>& what) {
    if (order_ && order_ == OrderOf(*person_)) what(order_);  // the customer may just have left
  }
  Routine Turn();
  void Show();
  void ShowStock();
  void ShowTime();

  FIELDS(Ref<Object>, OrderObject_, WaitObject_, DeliveryButtonObject_, CookButtonObject_);
  FIELDS(Ref<Portrait>, SpriteCharacter_);
  FIELDS(Ref<BundleSprite>, SpriteDish_);
  FIELDS(Ref<Label>, LabelCustomerName_, LabelFoodNum_, LabelRewardCoin_, LabelRewardPoint_, LabelTime_);

  Person person_;
  Order order_;
  int stock_ = -1;        // as it is shown
  int64_t seconds_ = -1;  // on the label
  bool is_turning_ = false;
};
COMPONENT(TakeoutPlace)

void TakeoutPlace::OnFrame(float) {
  if (is_turning_) return;
  if (Order order = OrderOf(*person_); order != order_) {
    order_ = std::move(order);
    Start(Turn());
  } else {
    order_ ? ShowStock() : ShowTime();
  }
}

// Closes and opens with its new contents.
Routine TakeoutPlace::Turn() {
  is_turning_ = true;
  co_await Motion(0.2f, ScaleTo(object(), {}, ease::SineIn));
  Show();
  co_await Motion(0.4f, ScaleTo(object(), {1, 1, 1}, ease::SineOut));
  is_turning_ = false;
}

void TakeoutPlace::Show() {
  OrderObject_->SetActive(order_ != nullptr);
  WaitObject_->SetActive(!order_);
  seconds_ = stock_ = -1;
  if (!order_) return ShowTime();
  SpriteCharacter_->ShowFace(CharacterLook::Customer(state::CustomerType::Takeout, order_->character_id));
  SpriteDish_->SetSpriteDish(order_->dish_id);
  LabelCustomerName_->SetText(order_->customer_name);
  LabelRewardCoin_->SetText(std::to_string(order_->RewardCoin()));
  LabelRewardPoint_->SetText(std::to_string(order_->RewardPoint()));
  ShowStock();
}

// Another order may have used some of the dishes.
void TakeoutPlace::ShowStock() {
  const int stock = order_->DishStockCount();
  if (stock == stock_) return;
  stock_ = stock;
  LabelFoodNum_->SetText(fmt::format("[007700]{}[-][3B2E22]/ストック{}[-]", order_->dish_count, stock));
  DeliveryButtonObject_->SetActive(stock >= order_->dish_count);
  CookButtonObject_->SetActive(stock < order_->dish_count);
}

void TakeoutPlace::ShowTime() {
  const int64_t left =
      std::max<int64_t>((person_->arrival_time - state::DateTimeNow()).ticks / base::Duration::kPerSecond, 0);
  if (std::exchange(seconds_, left) == left) return;
  LabelTime_->SetText(state::Countdown(left));
}

// --- the window ---

// Has as many places as the café's level allows takeout customers: first those who wait, the longest first,
// then those who come soonest. Customers also come while it is open.
class TakeoutOrdersWindow : public WindowFor<ShowTakeoutOrders> {
 public:
  void Show(ShowTakeoutOrders) override;
  void OnFrame(float delta) override;

 private:
  Routine Deliver(Order order);
  Routine Refuse(Order order);
  void Cook(wire::Id<wire::Dish> dish);

  FIELDS(Ref<Grid>, Grid_);
  FIELDS(Ref<RewardTally>, RewardEffect_);
  std::vector<Ref<TakeoutPlace>> places_;
};
COMPONENT(TakeoutOrdersWindow)

void TakeoutOrdersWindow::Show(ShowTakeoutOrders) {
  auto people = state::ThePlayer().cafe->orders->takeout_conditions;
  std::ranges::stable_sort(people, {}, [](const Person& person) {
    const Order order = OrderOf(*person);
    return std::tuple(!order, order ? order->arrival_customer_id : 0, person->arrival_time);
  });
  people.resize(std::min(people.size(), static_cast<size_t>(std::max(
                                            state::ThePlayer().cafe->orders->takeout_appear_count, 0))));
  for (const Person& person : people) {
    auto& place = *InstantiateAs<TakeoutPlace>("orders/TakeoutPlace", &Grid_->object());
    place.SetPerson(person);
    place.did_deliver = Guard(this, [this](Order order) { Start(Deliver(std::move(order))); });
    place.did_refuse = Guard(this, [this](Order order) { Start(Refuse(std::move(order))); });
    place.did_cook = Guard(this, [this](Order order) { Cook(order->dish_id); });
    places_.emplace_back(place);
  }
  Grid_->Reposition();
}

// There may be more customers than places; one who comes takes a free place.
void TakeoutOrdersWindow::OnFrame(float) {
  for (const Person& person : state::ThePlayer().cafe->orders->takeout_conditions) {
    const auto is_his = [&](const auto& place) { return place->person() == person; };
    if (!OrderOf(*person) || std::ranges::any_of(places_, is_his)) continue;
    const auto free = std::ranges::find_if(
        places_, [](const auto& place) { return place->IsFree() && !OrderOf(*place->person()); });
    if (free != places_.end()) (*free)->SetPerson(person);
  }
}

Routine TakeoutOrdersWindow::Deliver(Order order) {
  const auto earned = co_await CustomerApi::DeliverTakeout(order->arrival_customer_id);
  if (!earned) co_return;
  if (order->did_cleared) order->did_cleared();
  const ButtonsHeld held;
  co_await RewardEffect_->Show(*earned);
}

Routine TakeoutOrdersWindow::Refuse(Order order) {
  if (co_await CustomerApi::ForceClosedTakeout(order->arrival_customer_id) && order->did_canceled)
    order->did_canceled();
}

void TakeoutOrdersWindow::Cook(wire::Id<wire::Dish> dish) {
  Start([this, dish]() -> Routine {
    co_await Close();
    Open(ShowRecipes{.choice = state::RecipeChoice::Of(dish)});
  });
}

}  // namespace game
