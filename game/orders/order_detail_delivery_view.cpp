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

void OrderDetailDeliveryView::Describe(Description& d) {
  d.Fields<&OrderDetailDeliveryView::SpCuisine_, &OrderDetailDeliveryView::ViewBase_,
           &OrderDetailDeliveryView::ButtonCook_, &OrderDetailDeliveryView::ButtonDelivery_,
           &OrderDetailDeliveryView::CuisineName_, &OrderDetailDeliveryView::LabelNeed_,
           &OrderDetailDeliveryView::LabelHave_, &OrderDetailDeliveryView::LabelCoin_,
           &OrderDetailDeliveryView::LabelExp_, &OrderDetailDeliveryView::LabelEvent_,
           &OrderDetailDeliveryView::LabelDelivery_, &OrderDetailDeliveryView::LabelNotEnough_>();
  d.Handlers<&OrderDetailDeliveryView::OnDelivery, &OrderDetailDeliveryView::OnCook,
             &OrderDetailDeliveryView::OnClose, &OrderDetailDeliveryView::OnPressCuisine,
             &OrderDetailDeliveryView::OnReleaseCuisine>();
}
COMPONENT(OrderDetailDeliveryView)

void OrderDetailDeliveryView::Open(const CuisineData& dish, int count, bool isVip) {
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
  LabelEvent_->SetText(std::to_string(isVip ? dish.data.GetEventPointEfficacyResult(count).TotalPoint() : 0));

  LabelDelivery_->object().SetActive(is_enough);
  LabelNotEnough_->object().SetActive(!is_enough);
  ButtonDelivery_->SetActive(is_enough);
  ButtonCook_->SetActive(!is_enough);
  CuisineName_->object().SetActive(false);
  object().SetActive(true);
  ViewBase_->SetHighPriority();
  ViewBase_->PlayWindow(true, nullptr);
}

void OrderDetailDeliveryView::Close(std::function<void()> didEnd) {
  ViewBase_->PlayWindow(false, Guard(this, [this, didEnd] {
                          object().SetActive(false);
                          if (didEnd) didEnd();
                        }));
}

void OrderDetailDeliveryView::OnDelivery() {
  CueSoundManager::Instance().PlaySE(E_SE_Cafe::FoodCatering);
  if (DidDeliver) DidDeliver();
}

void OrderDetailDeliveryView::OnCook() {
  if (DidCook) DidCook();
}

}  // namespace game
