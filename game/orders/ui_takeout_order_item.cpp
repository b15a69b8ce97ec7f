/*
 * Draws one place at the takeout window and keeps it up to date by looking at the café's orders in
 * each frame. order_ is the order on display, or null while the place counts down to a guest's
 * arrival. When the lookup gives another order, OnFrame stores it and starts Turn, which swaps the
 * contents while the place is shrunk; otherwise just the stock or the time is refreshed. stock_
 * and seconds_ remember what the labels say, so that unchanged numbers are not set again.
 */
#include "game/orders/ui_takeout_order_item.h"

#include <fmt/format.h>

#include <algorithm>

#include "engine/object/clock.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/figures/ui_part_anim_texture.h"
#include "game/uikit/motions/caction.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/common/countdown.h"
#include "state/common/server_time.h"
#include "state/orders/cafe_order_info.h"
#include "state/player/game_data_info.h"

namespace game {

void UITakeoutOrderItem::Describe(Description& d) {
  d.Fields<&UITakeoutOrderItem::OrderObject_, &UITakeoutOrderItem::WaitObject_,
           &UITakeoutOrderItem::DeliveryButtonObject_, &UITakeoutOrderItem::CookButtonObject_,
           &UITakeoutOrderItem::SpriteChara_, &UITakeoutOrderItem::SpriteCuisine_,
           &UITakeoutOrderItem::LabelCustomerName_, &UITakeoutOrderItem::LabelFoodNum_,
           &UITakeoutOrderItem::LabelRewardCoin_, &UITakeoutOrderItem::LabelRewardPoint_,
           &UITakeoutOrderItem::LabelTime_>();
  d.Handlers<&UITakeoutOrderItem::OnClickDelivery, &UITakeoutOrderItem::OnClickCook,
             &UITakeoutOrderItem::OnClickForceClose>();
}
COMPONENT(UITakeoutOrderItem)

UITakeoutOrderItem& UITakeoutOrderItem::Create(Object& parent, std::shared_ptr<OrderConditionData> person) {
  auto& place = *InstantiateAs<UITakeoutOrderItem>("Cafe/UI/TakeoutOrderItem", &parent);
  place.person_ = std::move(person);
  // Set before Show, so a guest who is already here appears at once, without the turn. The person
  // must not be null.
  place.order_ = OrderOf(*place.person_);
  place.Show();
  return place;
}

UITakeoutOrderItem::Order UITakeoutOrderItem::OrderOf(const OrderConditionData& person) {
  if (!person.IsComing()) return nullptr;
  const auto& orders = GameDataInfo::Inst().CafeInfo->Order->GetTakeoutOrderList();
  // Both must fit: an order of this guest with another status counts as none.
  const auto found = std::ranges::find_if(orders, [&](const Order& order) {
    return order->ArrivalCustomerId == person.ArrivalCustomerId &&
           order->Status == wire::SymbolDefine::CustomerStatus::Received;
  });
  return found == orders.end() ? nullptr : *found;
}

void UITakeoutOrderItem::OnFrame(float) {
  // A change during the turn is not lost: it is found in the first frame after it.
  if (is_turning_) return;
  // This compares pointers, not contents: a new order object turns the place even if it says the
  // same.
  if (Order order = OrderOf(*person_); order != order_) {
    order_ = std::move(order);
    Start(Turn());
  } else {
    order_ ? ShowStock() : ShowTime();
  }
}

// Closes and opens with its new contents.
Routine UITakeoutOrderItem::Turn() {
  is_turning_ = true;
  // The routine reaches `this` through the lambda object, so `scale` has to outlive it; as a local
  // of Turn it does.
  const auto scale = [this](float time, Vec3 to, auto ease) -> Routine {
    const auto action = CAction::Scale::Create(&object(), time, {}, to, ease);
    while (action->Apply(TheClock().Delta()) < 0) co_await NextFrame();
  };
  co_await scale(0.2f, {0, 0, 0}, Easing::SineIn);
  // At scale 0 nobody sees the contents change.
  Show();
  co_await scale(0.4f, {1, 1, 1}, Easing::SineOut);
  is_turning_ = false;
}

void UITakeoutOrderItem::Show() {
  OrderObject_->SetActive(order_ != nullptr);
  WaitObject_->SetActive(!order_);
  // The time left is never below 0, so -1 makes ShowTime write its label again, even if the last
  // guest's number was the same.
  seconds_ = stock_ = -1;
  if (!order_) return ShowTime();
  SpriteChara_->CreateFaceTexture(
      CharacterLook::Customer(CafeDefine::CustomerType::Takeout, order_->CharacterId));
  SpriteCuisine_->SetSpriteCuisine(order_->DishId, true);
  LabelCustomerName_->SetText(order_->CustomerName);
  LabelRewardCoin_->SetText(std::to_string(order_->RewardCoin()));
  LabelRewardPoint_->SetText(std::to_string(order_->RewardPoint()));
  ShowStock();
}

// Another place may have taken dishes.
void UITakeoutOrderItem::ShowStock() {
  const int stock = order_->DishStockCount();
  if (stock == stock_) return;
  stock_ = stock;
  LabelFoodNum_->SetText(fmt::format("[007700]{}[-][3B2E22]/ストック{}[-]", order_->DishCount, stock));
  // One of the two buttons shows at a time. For 3 dishes, a stock of 2 offers cooking, and a stock
  // of 3 offers delivery.
  DeliveryButtonObject_->SetActive(stock >= order_->DishCount);
  CookButtonObject_->SetActive(stock < order_->DishCount);
}

void UITakeoutOrderItem::ShowTime() {
  // Whole seconds, rounded down: 90.7 seconds left give 90. A guest who is late stays at 0 instead
  // of going negative.
  const int64_t left =
      std::max<int64_t>((person_->ArrivalTime - DateTimeNow()).ticks / base::Span::kPerSecond, 0);
  if (std::exchange(seconds_, left) == left) return;
  LabelTime_->SetText(Countdown(left));
}

}  // namespace game
