/*
 * Offers the packs whose _view_flag is false, for test purchases. OnStart stores their product ids
 * in the order of the packs, and OnTap uses the button's number as an index into them before it
 * starts Buy.
 */
#include "game/debug/purchase_controller.h"

#include "engine/object/description.h"
#include "game/uikit/dialogs/answers.h"
#include "state/purchase/product_data.h"
#include "state/tables/master.h"
#include "wire/structures/master_shop.h"

namespace game {

void PurchaseController::Describe(Description& d) {
  d.Fields<&PurchaseController::Purchaser_, &PurchaseController::MainController_>();
  d.Handlers<&PurchaseController::OnTap>();
}
COMPONENT(PurchaseController)

void PurchaseController::OnStart() {
  MainController_->Init(UIMainMenuModel::Button::Shop);
  const auto packs = master::All(&wire::PurchaseProduct::_view_flag, false);
  for (const auto* pack : packs) product_id_.push_back(ProductIdOf(*pack));
  Purchaser_->Initialize(packs);
}

void PurchaseController::OnTap(int button) {
  const auto number = static_cast<size_t>(button);
  // A negative button turns into a huge number and fails the range check. buying_ also runs while
  // the question is open, so a second tap does nothing.
  if (Purchaser_->IsInitialized() && number < product_id_.size() && !buying_.IsRunning())
    buying_ = Start(Buy(product_id_[number]));
}

Routine PurchaseController::Buy(std::string id) {
  if (!co_await Answer(UIDialogYesNo::Open("買いますか？", false).SetCheckBox(false, false))) co_return;
  co_await Purchaser_->BuyProductId(id, 0);
}

}  // namespace game
