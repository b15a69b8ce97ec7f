#pragma once
// Rows of the jewel shop.

#include "engine/draw/label.h"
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

  std::function<void()> didPay;
  void OnClickPay() { didPay(); }

 private:
  void ShowBonus(const std::vector<ItemData>& items);

  Ref<Label> LblPrice_, LblTotalGem_, LblGemDetail_, LblItemDetail_;
  Ref<Sprite> SpGemSprite_;
  std::vector<Ref<Object>> ObjOmakeItem_;
  std::vector<Ref<UISpriteAssetBundle>> SpOmakeItem_;
  std::vector<Ref<Label>> LblOmakeItem_;
  Ref<Object> ObjNormalBG_, ObjEventBG_, ObjFirstSaleIcon_, ObjEventSaleIcon_;
  Ref<Label> LblEventSaleCount_;
};

// The heading of a group.
class UIGemShopTitleItem : public Component {
 public:
  static void Describe(Description& d);
  // `data`: the first pack below it.
  void Init(ProductGroup group, const ProductData& data);

 private:
  Ref<Object> ObjFirstPurchaseTitle_, ObjEventPurchaseTitle_, ObjPurchaseTitle_;
  Ref<Label> LblEventPurchaseTime_, LblPurchaseTime_;
};

// What the law wants to be readable.
class UIGemShopLawItem : public Component {
 public:
  static void Describe(Description& d);
  void OnClickTorihiki();
  void OnClickKessai();
};

}  // namespace game
