#pragma once
// The jewel shop.

#include "game/purchase/purchaser.h"
#include "game/uikit/dialogs/ui_dialog.h"
#include "wire/api/purchase.h"

namespace game {

class UIGemShop;
struct ProductData;

// Opens over any screen. It sells packs of jewels until the player closes it, and credits first what was paid
// for on an earlier visit.
class PurchaseBase : public Component {
 public:
  static void Describe(Description& d);

  // Does nothing while a shop is open, or without a player. With `bayEffOn` jewels rain when some have been
  // bought. `didClose` runs once the shop has gone.
  static void CreateAsync(bool bayEffOn, std::function<void()> didClose = {});

  void OnDestroy() override;

 private:
  Routine Open();
  Routine SendPurchaserGet();
  void ShowProducts(bool itemOn);
  Routine GemShopReset();
  Routine CheckAgeView();

  void Buy(const ProductData& data);
  Routine Pay(ProductData data);
  Routine TellFailure(Purchaser::Result result);
  Routine OldPurchaserResult(Purchaser::Result result);
  void Close();

  Ref<Object> ObjPanel_, ObjGemAddEffect_;
  Ref<UIDialogView> dialogView_;
  Ref<Purchaser> purchaser_;

  Ref<UIGemShop> gemShop_;
  std::shared_ptr<wire::ResponsePurchaseGet> userPurchase_;
  std::function<void()> DidClose_;
  RoutineHandle paying_;
  bool bayEffOn_ = false;
  bool stands_ = false;  // the window
};

}  // namespace game
