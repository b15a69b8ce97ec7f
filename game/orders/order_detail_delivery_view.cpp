/*
 * Asks the player whether to deliver a dish or, if the stock is too small, to cook more. Ask fills
 * in the window, opens it and hands back an outcome that is settled through tell_. The buttons
 * settle it by way of Answer, and closing the window drops it. The window is only hidden
 * afterwards, so Ask sets every part anew each time.
 */
#include "game/orders/order_detail_delivery_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/object/object.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/sound/cue_sound_manager.h"
#include "state/cafe/cafe_info.h"
#include "state/cooking/dish_data.h"
#include "state/player/game_data_info.h"
#include "wire/rules/dishes.h"

namespace game {

COMPONENT(OrderDetailDeliveryView)

auto OrderDetailDeliveryView::Ask(const state::DishData& dish, int count, bool is_vip) -> OutcomeOf<Choice> {
  const int stock = dish.StockCount();
  const bool is_enough = stock >= count;
  SpriteDish_->SetSpriteDish(dish.DishId());
  DishName_->SetText(dish.data.dish_name);
  // The number turns to another colour if the stock is too small: 5 needed with 3 in stock gives
  // "[FF8F7E]5".
  LabelNeed_->SetText(fmt::format("{}{}", is_enough ? "" : "[FF8F7E]", count));
  LabelHave_->SetText(std::to_string(stock));

  // The server's payment without the bonus for the customer's mood, which isn't known yet.
  const state::SpecialEfficacy cafe = state::GameDataInfo::Inst().cafe_info->Efficacy();
  LabelCoin_->SetText(
      std::to_string(wire::rules::TakeoutCoin(dish.data.price, cafe.cafe_factor_currency, count, 0)));
  LabelExp_->SetText(
      std::to_string(wire::rules::TakeoutExp(dish.data.exp, cafe.cafe_factor_exp_review, count, 0)));
  LabelEvent_->SetText(
      std::to_string(is_vip ? dish.data.GetEventPointEfficacyResult(count).TotalPoint() : 0));

  // Exactly one pair is visible, delivering or cooking, and a stock equal to the need is enough.
  LabelDelivery_->object().SetActive(is_enough);
  LabelNotEnough_->object().SetActive(!is_enough);
  ButtonDelivery_->SetActive(is_enough);
  ButtonCook_->SetActive(!is_enough);
  DishName_->object().SetActive(false);
  object().SetActive(true);
  ViewBase_->SetHighPriority();
  ViewBase_->PopIn();
  return Called<Choice>([this](auto tell) { tell_ = tell; });
}

void OrderDetailDeliveryView::Answer(Choice choice) {
  // tell_ is emptied before the call, so a second tap finds nothing to answer, and a new question
  // asked during the call isn't wiped out.
  if (const auto tell = std::exchange(tell_, nullptr)) tell(choice);
}

void OrderDetailDeliveryView::OnDelivery() {
  CueSoundManager::Inst().PlaySe(SeCafe::FoodCatering);
  Answer(Choice::Deliver);
}

void OrderDetailDeliveryView::OnClose() {
  // Dropped before the window starts to leave, so a tap during the animation has no effect.
  tell_ = nullptr;
  Start(Close());
}

Routine OrderDetailDeliveryView::Close() {
  co_await ViewBase_->PopOut();
  // Only after the animation, which couldn't be seen on an inactive object.
  object().SetActive(false);
}

}  // namespace game
