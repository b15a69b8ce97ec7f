/*
 * Shows what a delivery needs and earns, and passes the player's decision to the routine that
 * waits for it. Ask fills the labels, opens the panel and keeps the way back to that routine in
 * `tell_`, which Answer uses up. After a choice the window stays open until Close is called;
 * OnClose drops `tell_` and closes it without an answer.
 */
#include "game/orders/delivery_window.h"

#include <fmt/format.h>

#include <string>
#include <utility>

#include "engine/object/description.h"
#include "engine/object/object.h"
#include "game/assets/bundle_sprite.h"
#include "game/sound/cue_sounds.h"
#include "state/cafe/cafe.h"
#include "state/cooking/dish.h"
#include "state/player/player.h"
#include "wire/rules/dishes.h"

namespace game {

COMPONENT(DeliveryWindow)

auto DeliveryWindow::Ask(const state::Dish& dish, int count, bool is_vip) -> OutcomeOf<Choice> {
  const int stock = dish.StockCount();
  const bool is_enough = stock >= count;
  SpriteDish_->SetSpriteDish(dish.DishId());
  DishName_->SetText(dish.recipe.dish_name);
  LabelNeed_->SetText(fmt::format("{}{}", is_enough ? "" : "[FF8F7E]", count));
  LabelHave_->SetText(std::to_string(stock));

  // The server's payment without the bonus for the customer's mood, which isn't known yet.
  const state::SpecialEfficacy cafe = state::ThePlayer().cafe->Efficacy();
  LabelCoin_->SetText(
      std::to_string(wire::rules::OrderCoin(dish.recipe.price, cafe.cafe_factor_currency, count, 0)));
  LabelExp_->SetText(
      std::to_string(wire::rules::OrderExp(dish.recipe.exp, cafe.cafe_factor_exp_review, count, 0)));
  LabelEvent_->SetText(
      std::to_string(is_vip ? dish.recipe.GetEventPointEfficacyResult(count).TotalPoint() : 0));

  // A stock equal to the need is enough: 3 of 3 offers delivery, 2 of 3 offers cooking.
  LabelDelivery_->object().SetActive(is_enough);
  LabelNotEnough_->object().SetActive(!is_enough);
  ButtonDelivery_->SetActive(is_enough);
  ButtonCook_->SetActive(!is_enough);
  DishName_->object().SetActive(false);
  object().SetActive(true);
  Panel_->SetHighPriority();
  Panel_->PopIn();
  return Called<Choice>([this](auto tell) { tell_ = tell; });
}

void DeliveryWindow::Answer(Choice choice) {
  // Emptied before the call, so a second press does nothing, and a new Ask made by the resumed
  // routine keeps its own `tell_`.
  if (const auto tell = std::exchange(tell_, nullptr)) tell(choice);
}

void DeliveryWindow::OnDeliver() {
  TheCueSounds().PlaySe(SeCafe::FoodCatering);
  Answer(Choice::Deliver);
}

void DeliveryWindow::OnClose() {
  // Dropped before the panel moves out, so a button pressed meanwhile gives no answer.
  tell_ = nullptr;
  Start(Close());
}

Routine DeliveryWindow::Close() {
  co_await Panel_->PopOut();
  object().SetActive(false);
}

}  // namespace game
