#pragma once
// What the new layout costs, before it is saved.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

// One kind of furniture on the bill.
class UICafeEditPurchaseLine : public Component {
 public:
  static void Describe(Description& d);

  void Show(const UICafeEditFurnitureModel::Purchase& purchase);

 private:
  Ref<Label> LabelName_, LabelPrice_, LabelNum_;
  Ref<Object> IconCoin_, IconGem_;
};

// Answers whether the player buys all that.
class UICafeEditPurchaseController : public Question<bool> {
 public:
  static constexpr std::string_view kLayout = "layout_edit/CafeEditPurchase";
  static void Describe(Description& d);

  void Show(std::vector<UICafeEditFurnitureModel::Purchase> purchases, UICafeEditFurnitureModel::Cost total);
  void OnClickYes() { Answer(true); }
  void OnClickNo() { Answer(false); }

 private:
  Ref<Grid> Grid_;
  Ref<Label> LabelTotalCoin_, LabelTotalGem_;
};

}  // namespace game
