#pragma once
// The list of the jewel shop.

#include "engine/draw/label.h"
#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/purchase/ui_pay_detail.h"

namespace game {

// Packs in groups, each below its title, and the links to the legal notices. Without packs it says that
// nothing can be bought now.
class UIGemShop : public Component {
 public:
  static void Describe(Description& d);

  std::function<void(const ProductData&)> didBuy;
  std::function<void()> didExpire;  // the festival of the first pack is over
  std::function<void()> didClose;

  // Shows these in the place of those before.
  void Init(std::vector<ProductData> products);
  void PayDetailClose();

  void OnClickClose() { didClose(); }

 private:
  void CreateList(const std::vector<ProductData>& products);
  Routine CountDown(base::DateTime end);

  Ref<Object> ObjNotPay_;
  Ref<Grid> ObjGrid_;
  Ref<UIPayDetail> payDetail_;
  Ref<Label> LblEventTime_;
};

}  // namespace game
