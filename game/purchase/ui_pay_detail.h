#pragma once
// The chosen pack of the gem shop.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/purchase/product_data.h"

namespace game {

// Sums up what is in it before the player pays. It stays until the gems are there, or the player changes
// his mind.
class UIPayDetail : public Component {
 public:
  // `picture`: the pack's, as in the list.
  void Show(const state::ProductData& data, const std::string& picture,
            std::function<void(const state::ProductData&)> did_buy);

  HANDLER(OnClickPay) { did_buy_(data_); }
  HANDLER(OnClickClose);

 private:
  FIELDS(Ref<UIDialogView>, DialogView_);
  FIELDS(Ref<Object>, ObjectPack_, ObjectBonus_);  // gems and price; what comes with them
  FIELDS(Ref<Sprite>, SpriteGemIcon_);
  FIELDS(Ref<Label>, LabelTotalGem_, LabelTollGem_, LabelFreeGem_, LabelPrice_);
  FIELDS(std::vector<Ref<Object>>, ObjectItemList_);
  FIELDS(std::vector<Ref<Label>>, LabelItemName_, LabelItemCount_);
  FIELDS(std::vector<Ref<UISpriteAssetBundle>>, SpriteItem_);

  state::ProductData data_;
  std::function<void(const state::ProductData&)> did_buy_;
};

}  // namespace game
