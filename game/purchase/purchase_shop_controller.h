#pragma once
// The gem shop.

#include "game/purchase/purchaser.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "wire/api/purchase.h"

namespace game {

class UIGemShop;
struct ProductData;

// Opens over any screen. It sells packs of gems until the player closes it, and credits first what was paid
// for on an earlier visit.
class PurchaseShopController : public Component {
 public:
  static void Describe(Description& d);

  // Does nothing while a shop is open, or without a player. With `buy_effect_on` gems rain when some have
  // been bought. `did_close` runs once the shop has gone.
  static void CreateAsync(bool buy_effect_on, std::function<void()> did_close = {});

  void OnDestroy() override;

 private:
  Routine Open();
  Routine SendPurchaserGet();
  void ShowProducts(bool item_on);
  Routine GemShopReset();
  Routine CheckAgeView();

  void Buy(const ProductData& data);
  Routine Pay(ProductData data);
  Routine TellFailure(Purchaser::Result result);
  Routine OldPurchaserResult(Purchaser::Result result);
  void Close();

  Ref<Object> ObjectPanel_, ObjectGemAddEffect_;
  Ref<UIDialogView> DialogView_;
  Ref<Purchaser> Purchaser_;

  Ref<UIGemShop> gem_shop_;
  std::shared_ptr<wire::ResponsePurchaseGet> user_purchase_;
  std::function<void()> did_close_;
  RoutineHandle paying_;
  bool buy_effect_on_ = false;
  bool stands_ = false;  // the window
};

}  // namespace game
