/*
 * Fills the purchase dialog from one pack, switches its object on and plays the window in. Closing
 * plays the window out and leaves the object switched off but alive, so that the same dialog can
 * be filled again by the next Init.
 */
#include "game/purchase/ui_pay_detail.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/purchase/ui_gem_shop_item.h"

namespace game {

void UIPayDetail::Describe(Description& d) {
  using Detail = UIPayDetail;
  d.Fields<&Detail::dialogView_, &Detail::ObjPack_, &Detail::ObjBonus_, &Detail::SpGemIcon_,
           &Detail::LblTotalGem_, &Detail::LblTollGem_, &Detail::LblFreeGem_, &Detail::LblPrice_,
           &Detail::ObjItemList_, &Detail::LblItemName_, &Detail::LblItemCount_, &Detail::SpItemSprite_>();
  d.Handlers<&Detail::OnClickPay, &Detail::OnClickClose>();
}
COMPONENT(UIPayDetail)

void UIPayDetail::Init(const ProductData& data, int index, std::function<void(const ProductData&)> didBuy) {
  data_ = data;
  didBuy_ = std::move(didBuy);
  const auto count = [](int number) { return fmt::format("×{}", number); };
  SpGemIcon_->SetPicture(GetGemSpriteName(index));
  LblPrice_->SetText(data.Price);
  LblTotalGem_->SetText(count(data.Gem()));
  LblTollGem_->SetText(count(data.TollGem));
  LblFreeGem_->SetText(count(data.FreeGem));
  constexpr float kToTheMiddle = -110;  // alone, the jewels take the room of the items
  // With bonus items the pack stands at height 0, without them at -110.
  ObjPack_->SetPosition({0, data.BonusItem.empty() ? kToTheMiddle : 0, 0});
  ObjBonus_->SetActive(!data.BonusItem.empty());
  // Runs over the slots of the layout, not over the items: with 4 slots and 2 items the last two
  // slots are hidden, and items beyond the last slot are not shown.
  for (size_t i = 0; i < ObjItemList_.size(); ++i) {
    ObjItemList_[i]->SetActive(i < data.BonusItem.size());
    if (i >= data.BonusItem.size()) continue;
    const ItemData& item = data.BonusItem[i];
    LblItemName_[i]->SetText(item.Name);
    LblItemCount_[i]->SetText(count(item.Count));
    SpItemSprite_[i]->SetSpriteItem(item);
  }
  object().SetActive(true);
  dialogView_->ChangeButtonList(object());
  dialogView_->SetHighPriority();
  dialogView_->PlayWindow(true, {});
}

void UIPayDetail::OnClickClose() {
  // Left to the callback, because switching the object off right here would hide the window before
  // its closing motion.
  dialogView_->PlayWindow(false, Guard(this, [this] { object().SetActive(false); }));
}

}  // namespace game
