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
  static void Describe(Description& d);

  // `index`: the pack's place in its group, which chooses its picture.
  void Init(const ProductData& data, int index, std::function<void(const ProductData&)> did_buy);

  void OnClickPay() { did_buy_(data_); }
  void OnClickClose();

 private:
  Ref<UIDialogView> DialogView_;
  Ref<Object> ObjectPack_, ObjectBonus_;  // gems and price; what comes with them
  Ref<Sprite> SpriteGemIcon_;
  Ref<Label> LabelTotalGem_, LabelTollGem_, LabelFreeGem_, LabelPrice_;
  std::vector<Ref<Object>> ObjectItemList_;
  std::vector<Ref<Label>> LabelItemName_, LabelItemCount_;
  std::vector<Ref<UISpriteAssetBundle>> SpriteItem_;

  ProductData data_;
  std::function<void(const ProductData&)> did_buy_;
};

}  // namespace game
