#pragma once
// The list of the gem shop.

#include "engine/draw/label.h"
#include "game/purchase/ui_pay_detail.h"

namespace game {

// Packs in groups, each below its title, and the links to the legal notices. If there are no packs, tells the
// player that nothing can be bought now.
class UIGemShop : public Component {
 public:
  // Shows these packs instead of the old ones.
  void Show(std::vector<state::ProductData> products);
  // The selected pack, over the list.
  UIPayDetail& PayDetail() const { return *PayDetail_; }

  // Called when the event of the first pack is over.
  std::function<void()> did_expire;
  // Called when the player closes the shop.
  std::function<void()> did_close;

  HANDLER(OnClickClose) { did_close(); }

 private:
  void CreateList(const std::vector<state::ProductData>& products);
  Routine CountDown(base::DateTime end);

  FIELDS(Ref<Object>, Closed_, ObjectPacks_);
  FIELDS(Ref<UIPayDetail>, PayDetail_);
  FIELDS(Ref<Label>, LabelOwned_, LabelEventTime_);
};

}  // namespace game
