#pragma once
// The list of the gem shop.

#include "engine/draw/label.h"
#include "engine/ui/scroll.h"
#include "game/purchase/ui_pay_detail.h"

namespace game {

// Packs in groups, each below its title, and the links to the legal notices. Without packs it says that
// nothing can be bought now.
class UIGemShop : public Component {
 public:
  static void Describe(Description& d);

  std::function<void(const ProductData&)> did_buy;
  std::function<void()> did_expire;  // the festival of the first pack is over
  std::function<void()> did_close;

  // Shows these in the place of those before.
  void Init(std::vector<ProductData> products);
  void PayDetailClose();

  void OnClickClose() { did_close(); }

 private:
  void CreateList(const std::vector<ProductData>& products);
  Routine CountDown(base::DateTime end);

  Ref<Object> ObjectNotPay_;
  Ref<Object> ObjectPacks_;  // what is added hangs below what is there
  Ref<UIPayDetail> PayDetail_;
  Ref<Label> LabelOwned_, LabelEventTime_;
};

}  // namespace game
