#pragma once
// The selected pack of the gem shop.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/purchase/product_data.h"

namespace game {

// Shows what is in it before the player pays.
class UIPayDetail : public Component {
 public:
  // Pops in with a pack and its picture from the list. Stays open until the player closes it, or until it is
  // closed after the purchase.
  void Show(const state::ProductData& data, const std::string& picture);
  void Close();

  // The player wants to pay for the pack.
  std::function<void(const state::ProductData&)> did_buy;

  HANDLER(OnClickPay) { did_buy(data_); }
  HANDLER(OnClickClose) { Close(); }

 private:
  FIELDS(Ref<UIDialogView>, DialogView_);
  FIELDS(Ref<Object>, ObjectPack_, ObjectBonus_);  // gems and price; what comes with them
  FIELDS(Ref<Sprite>, SpriteGemIcon_);
  FIELDS(Ref<Label>, LabelTotalGem_, LabelTollGem_, LabelFreeGem_, LabelPrice_);
  FIELDS(std::vector<Ref<Object>>, ObjectItemList_);
  FIELDS(std::vector<Ref<Label>>, LabelItemName_, LabelItemCount_);
  FIELDS(std::vector<Ref<UISpriteAssetBundle>>, SpriteItem_);

  state::ProductData data_;
};

}  // namespace game
