/*
 * Builds the bill that UICafeEditFurnitureCtrl opens before a save that costs something. Show adds
 * a row for each purchase and writes the totals it was given, and the player's answer decides
 * whether the save goes on.
 */
#include "game/layout_edit/ui_cafe_edit_purchase_view.h"

#include <fmt/format.h>

#include "base/text.h"

namespace game {

COMPONENT(UICafeEditPurchaseLine)
void UICafeEditPurchaseLine::Describe(Description& d) {
  d.Fields<&UICafeEditPurchaseLine::LabelName_, &UICafeEditPurchaseLine::LabelPrice_,
           &UICafeEditPurchaseLine::LabelNum_, &UICafeEditPurchaseLine::IconCoin_,
           &UICafeEditPurchaseLine::IconJem_>();
}

void UICafeEditPurchaseLine::Show(const UICafeEditFurnitureModel::Purchase& purchase) {
  const auto& [kind, count] = purchase;
  // Without a coin price the kind counts as sold for gems: PriceCoin 0, PriceGem 50 and a count of
  // 2 give "(50)" and "x2" with the gem icon. The row doesn't multiply price by count.
  const bool is_for_coins = kind.PriceCoin > 0;
  LabelName_->SetText(kind.Name);
  LabelPrice_->SetText(fmt::format("({})", base::WithCommas(is_for_coins ? kind.PriceCoin : kind.PriceGem)));
  LabelNum_->SetText(fmt::format("x{}", count));
  IconCoin_->SetActive(is_for_coins);
  IconJem_->SetActive(!is_for_coins);
}

COMPONENT(UICafeEditPurchaseView)
void UICafeEditPurchaseView::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UICafeEditPurchaseView::Grid_, &UICafeEditPurchaseView::LblTotalCoin_,
           &UICafeEditPurchaseView::LblTotalJuel_>();
  d.Handlers<&UICafeEditPurchaseView::OnClickYes, &UICafeEditPurchaseView::OnClickNo>();
}

void UICafeEditPurchaseView::Show(std::vector<UICafeEditFurnitureModel::Purchase> purchases,
                                  UICafeEditFurnitureModel::Cost total) {
  for (const auto& purchase : purchases) {
    InstantiateAs<UICafeEditPurchaseLine>("Cafe/UI/List/FurnitureSellList_{0}", &Grid_->object())
        ->Show(purchase);
  }
  // The rows are placed once, after the last has been added.
  Grid_->Reposition();
  LblTotalCoin_->SetText(base::WithCommas(total.coin));
  LblTotalJuel_->SetText(base::WithCommas(total.gem));
}

}  // namespace game
