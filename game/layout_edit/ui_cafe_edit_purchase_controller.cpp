/*
 * Fills the dialog with the bill for a new layout: one line for each entry in the list, then the
 * totals. These come from the caller and aren't added up from the lines.
 */
#include "game/layout_edit/ui_cafe_edit_purchase_controller.h"

#include <fmt/format.h>

#include "base/text.h"

namespace game {

COMPONENT(UICafeEditPurchaseLine)
void UICafeEditPurchaseLine::Describe(Description& d) {
  d.Fields<&UICafeEditPurchaseLine::LabelName_, &UICafeEditPurchaseLine::LabelPrice_,
           &UICafeEditPurchaseLine::LabelNum_, &UICafeEditPurchaseLine::IconCoin_,
           &UICafeEditPurchaseLine::IconGem_>();
}

void UICafeEditPurchaseLine::Show(const UICafeEditFurnitureModel::Purchase& purchase) {
  const auto& [kind, count] = purchase;
  // A coin price above zero wins, even if the kind has a gem price too. The price is for one
  // piece: three pieces at 800 coins show "(800)" and "x3" with the coin icon.
  const bool is_for_coins = kind.price_coin > 0;
  LabelName_->SetText(kind.name);
  LabelPrice_->SetText(
      fmt::format("({})", base::WithCommas(is_for_coins ? kind.price_coin : kind.price_gem)));
  LabelNum_->SetText(fmt::format("x{}", count));
  IconCoin_->SetActive(is_for_coins);
  IconGem_->SetActive(!is_for_coins);
}

COMPONENT(UICafeEditPurchaseController)
void UICafeEditPurchaseController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UICafeEditPurchaseController::Grid_, &UICafeEditPurchaseController::LabelTotalCoin_,
           &UICafeEditPurchaseController::LabelTotalGem_>();
  d.Handlers<&UICafeEditPurchaseController::OnClickYes, &UICafeEditPurchaseController::OnClickNo>();
}

void UICafeEditPurchaseController::Show(std::vector<UICafeEditFurnitureModel::Purchase> purchases,
                                        UICafeEditFurnitureModel::Cost total) {
  for (const auto& purchase : purchases) {
    InstantiateAs<UICafeEditPurchaseLine>("layout_edit/FurniturePurchaseList_{0}", &Grid_->object())
        ->Show(purchase);
  }
  // Needed after the loop, so that the grid arranges all the new lines.
  Grid_->Reposition();
  LabelTotalCoin_->SetText(base::WithCommas(total.coin));
  LabelTotalGem_->SetText(base::WithCommas(total.gem));
}

}  // namespace game
