#include "game/purchase/ui_gem_shop_item.h"

#include <fmt/format.h>

#include "engine/object/description.h"
#include "game/frame/dialog_web_view.h"
#include "state/reply/web_url_define.h"

namespace game {

ProductGroup GroupOf(const ProductData& data) {
  if (data.EventId) return data.CountLimitFlag ? ProductGroup::Limited : ProductGroup::Festive;
  return data.FirstFlag ? ProductGroup::First : ProductGroup::Normal;
}

std::string GetGemSpriteName(int index) {
  return fmt::format("Gem{:02}", index + 1);
}

void UIGemShopItem::Describe(Description& d) {
  using Item = UIGemShopItem;
  d.Fields<&Item::LblPrice_, &Item::LblTotalGem_, &Item::LblGemDetail_, &Item::LblItemDetail_,
           &Item::SpGemSprite_, &Item::ObjOmakeItem_, &Item::SpOmakeItem_, &Item::LblOmakeItem_,
           &Item::ObjNormalBG_, &Item::ObjEventBG_, &Item::ObjFirstSaleIcon_, &Item::ObjEventSaleIcon_,
           &Item::LblEventSaleCount_>();
  d.Handlers<&Item::OnClickPay>();
}
COMPONENT(UIGemShopItem)

void UIGemShopItem::Init(const ProductData& data, int index) {
  const bool is_limited = GroupOf(data) == ProductGroup::Limited;
  SpGemSprite_->SetPicture(GetGemSpriteName(is_limited ? 3 : index));
  LblPrice_->SetText(data.Price);
  ObjNormalBG_->SetActive(!data.EventId);
  ObjEventBG_->SetActive(data.EventId);
  ObjFirstSaleIcon_->SetActive(data.FirstFlag);
  ObjEventSaleIcon_->SetActive(data.PurchaseMax > 0);
  LblEventSaleCount_->SetText(fmt::format("残り{}回", data.PurchaseMax - data.PurchaseCount));
  LblTotalGem_->SetText(fmt::format("×{}", data.Gem()));
  LblGemDetail_->SetText(data.FreeGem > 0 ? fmt::format("[000000]{} + [-][ff0000]おまけジュエル {}コ[-]",
                                                        data.TollGem, data.FreeGem)
                                          : fmt::format("[000000]ジュエル {}コ[-]", data.TollGem));
  ShowBonus(data.BonusItem);
}

void UIGemShopItem::ShowBonus(const std::vector<ItemData>& items) {
  std::string detail;
  for (size_t i = 0; i < ObjOmakeItem_.size(); ++i) {
    ObjOmakeItem_[i]->SetActive(i < items.size());
    if (i >= items.size()) continue;
    const std::string count = fmt::format("×{}", items[i].Count);
    SpOmakeItem_[i]->SetSpriteItem(items[i]);
    LblOmakeItem_[i]->SetText(count);
    detail += "+" + items[i].Name + count;
  }
  LblItemDetail_->SetText(detail.empty() ? "" : "[000000]" + detail + "[-]");
}

void UIGemShopTitleItem::Describe(Description& d) {
  using Item = UIGemShopTitleItem;
  d.Fields<&Item::ObjFirstPurchaseTitle_, &Item::ObjEventPurchaseTitle_, &Item::ObjPurchaseTitle_,
           &Item::LblEventPurchaseTime_, &Item::LblPurchaseTime_>();
}
COMPONENT(UIGemShopTitleItem)

void UIGemShopTitleItem::Init(ProductGroup group, const ProductData& data) {
  ObjFirstPurchaseTitle_->SetActive(group == ProductGroup::First);
  ObjEventPurchaseTitle_->SetActive(group == ProductGroup::Limited);
  ObjPurchaseTitle_->SetActive(group == ProductGroup::Festive || group == ProductGroup::Normal);
  std::string period;
  if (data.IsEndTold()) {
    const base::Calendar start = data.EventStartTime.Fields(), end = data.EventEndTime.Fields();
    period = fmt::format("購入期間:{}/{}/{} ～ {}/{} {:02}:{:02}", start.year, start.month, start.day,
                         end.month, end.day, end.hour, end.minute);
  }
  LblEventPurchaseTime_->SetText(period);
  LblPurchaseTime_->SetText(period);
}

void UIGemShopLawItem::Describe(Description& d) {
  d.Handlers<&UIGemShopLawItem::OnClickTorihiki, &UIGemShopLawItem::OnClickKessai>();
}
COMPONENT(UIGemShopLawItem)

void UIGemShopLawItem::OnClickTorihiki() {
  Start(Dialog_WebView::OpenOutside(WebURLDefine::SPECIFIED_COMMERCIAL_TRANSACTIONS_URL()));
}

void UIGemShopLawItem::OnClickKessai() {
  Start(Dialog_WebView::OpenOutside(WebURLDefine::PAYMENT_URL()));
}

}  // namespace game
