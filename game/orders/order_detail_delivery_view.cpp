#include "game/orders/order_detail_delivery_view.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "engine/object/object.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/sound/cue_sound_manager.h"
#include "state/cafe/game_data_cafe_info.h"
#include "state/cooking/cuisine_data.h"
#include "state/player/game_data_info.h"
#include "wire/rules/dishes.h"

namespace game {

COMPONENT(OrderDetailDeliveryView)

auto OrderDetailDeliveryView::Ask(const CuisineData& dish, int count, bool is_vip) -> WaitForCall<Choice> {
  const int stock = dish.StockCount();
  const bool is_enough = stock >= count;
  SpCuisine_->SetSpriteCuisine(dish.CuisineId(), true);
  CuisineName_->SetText(dish.data.cuisineName);
  LabelNeed_->SetText(fmt::format("{}{}", is_enough ? "" : "[FF8F7E]", count));
  LabelHave_->SetText(std::to_string(stock));

  // What the server pays before the guest's mood is known.
  const SpecialEfficacy cafe = GameDataInfo::Inst().CafeInfo->Efficacy();
  LabelCoin_->SetText(
      std::to_string(wire::rules::TakeoutCoin(dish.data.price, cafe.CafeFactorCurrency, count, 0)));
  LabelExp_->SetText(
      std::to_string(wire::rules::TakeoutExp(dish.data.exp, cafe.CafeFactorExpReview, count, 0)));
  LabelEvent_->SetText(
      std::to_string(is_vip ? dish.data.GetEventPointEfficacyResult(count).TotalPoint() : 0));

  LabelDelivery_->object().SetActive(is_enough);
  LabelNotEnough_->object().SetActive(!is_enough);
  ButtonDelivery_->SetActive(is_enough);
  ButtonCook_->SetActive(!is_enough);
  CuisineName_->object().SetActive(false);
  object().SetActive(true);
  ViewBase_->SetHighPriority();
  ViewBase_->PlayWindow(true, nullptr);
  return Called<Choice>([this](auto tell) { tell_ = tell; });
}

void OrderDetailDeliveryView::Answer(Choice choice) {
  if (const auto tell = std::exchange(tell_, nullptr)) tell(choice);
}

void OrderDetailDeliveryView::OnDelivery() {
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::FoodCatering);
  Answer(Choice::Deliver);
}

void OrderDetailDeliveryView::OnClose() {
  tell_ = nullptr;
  Start(Close());
}

Routine OrderDetailDeliveryView::Close() {
  co_await Called([this](auto gone) { ViewBase_->PlayWindow(false, gone); });
  object().SetActive(false);
}

}  // namespace game
