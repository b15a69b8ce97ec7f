#pragma once
// Rows of the gem shop.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "game/assets/ui_sprite_asset_bundle.h"
#include "state/purchase/product_data.h"

namespace game {

// What stands below one title: small sets of a festival, its other packs, those for the first purchase, all
// others.
enum class ProductGroup { Limited, Festive, First, Normal };
ProductGroup GroupOf(const ProductData& data);
// The picture of the pack at this place of its group, from 0.
std::string GetGemSpriteName(int index);

// A pack and its price.
class UIGemShopItem : public Component {
 public:
  static void Describe(Description& d);
  void Init(const ProductData& data, int index);

  std::function<void()> did_pay;
  void OnClickPay() { did_pay(); }

 private:
  void ShowGifts(const std::vector<ItemData>& items);

  Ref<Label> LabelPrice_, LabelTotalGem_, LabelGemDetail_;
  Ref<Sprite> SpriteGem_;
  Ref<Grid> GridGifts_;
  std::vector<Ref<Object>> ObjectGifts_;
  std::vector<Ref<UISpriteAssetBundle>> SpriteGifts_;
  std::vector<Ref<Label>> LabelGifts_;
  Ref<Object> ObjectNormalBackground_, ObjectEventBackground_, ObjectFirstSaleIcon_, ObjectEventSaleIcon_;
  Ref<Label> LabelEventSaleCount_;
};

// The heading of a group.
class UIGemShopTitleItem : public Component {
 public:
  static void Describe(Description& d);
  // `data`: the first pack below it.
  void Init(ProductGroup group, const ProductData& data);

 private:
  Ref<Object> ObjectFirstPurchaseTitle_, ObjectEventPurchaseTitle_, ObjectPurchaseTitle_;
  Ref<Label> LabelEventPurchaseTime_, LabelPurchaseTime_;
};

// What the law wants to be readable.
class UIGemShopLawItem : public Component {
 public:
  static void Describe(Description& d);
  void OnClickTransactions();
  void OnClickPayment();
};

}  // namespace game
