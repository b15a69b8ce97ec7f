#pragma once
// The chosen pack of the jewel shop.

#include "engine/draw/label.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "state/purchase/product_data.h"

namespace game {

// Sums up what is in it before the player pays. It stays until the jewels are there, or the player changes
// his mind.
class UIPayDetail : public Component {
 public:
  static void Describe(Description& d);

  // `index`: the pack's place in its group, which chooses its picture.
  void Init(const ProductData& data, int index, std::function<void(const ProductData&)> didBuy);

  void OnClickPay() { didBuy_(data_); }
  void OnClickClose();

 private:
  Ref<UIDialogView> dialogView_;
  Ref<Object> ObjPack_, ObjBonus_;  // jewels and price; what comes with them
  Ref<Sprite> SpGemIcon_;
  Ref<Label> LblTotalGem_, LblTollGem_, LblFreeGem_, LblPrice_;
  std::vector<Ref<Object>> ObjItemList_;
  std::vector<Ref<Label>> LblItemName_, LblItemCount_;
  std::vector<Ref<UISpriteAssetBundle>> SpItemSprite_;

  ProductData data_;
  std::function<void(const ProductData&)> didBuy_;
};

}  // namespace game
