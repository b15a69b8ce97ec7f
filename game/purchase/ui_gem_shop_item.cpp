/*
 * Draws the rows of the gem shop's list: packs, group titles and the links to the legal pages.
 * GroupOf sorts a pack into the group that decides its title, and each Init fills a row from one
 * pack by setting texts and switching prepared parts on or off.
 */
#include "game/purchase/ui_gem_shop_item.h"

#include <fmt/format.h>

#include "base/text.h"
#include "engine/object/description.h"
#include "game/frame/ui_dialog_web_view.h"
#include "state/reply/web_url_define.h"

namespace game {

ProductGroup GroupOf(const ProductData& data) {
  // The event comes first: `first_flag` has no say in the group of a pack that belongs to one.
  if (data.event_id) return data.count_limit_flag ? ProductGroup::Limited : ProductGroup::Festive;
  return data.first_flag ? ProductGroup::First : ProductGroup::Normal;
}

std::string GetGemSpriteName(int index) {
  // The pictures count from 1, so index 0 gives "Gem01" and 3 gives "Gem04".
  return fmt::format("Gem{:02}", index + 1);
}

void UIGemShopItem::Describe(Description& d) {
  using Item = UIGemShopItem;
  d.Fields<&Item::LabelPrice_, &Item::LabelTotalGem_, &Item::LabelGemDetail_, &Item::SpriteGem_,
           &Item::GridGifts_, &Item::ObjectGifts_, &Item::SpriteGifts_, &Item::LabelGifts_,
           &Item::ObjectNormalBackground_, &Item::ObjectEventBackground_, &Item::ObjectFirstSaleIcon_,
           &Item::ObjectEventSaleIcon_, &Item::LabelEventSaleCount_>();
  d.Handlers<&Item::OnClickPay>();
}
COMPONENT(UIGemShopItem)

void UIGemShopItem::Init(const ProductData& data, int index) {
  SpriteGem_->SetPicture(GetGemSpriteName(index));
  LabelPrice_->SetText(data.price);
  ObjectNormalBackground_->SetActive(!data.event_id);
  ObjectEventBackground_->SetActive(data.event_id);
  ObjectFirstSaleIcon_->SetActive(data.first_flag);
  // A maximum of 0 means there is no number to show. With a maximum of 3 and 1 bought, the label
  // says 2 are left.
  ObjectEventSaleIcon_->SetActive(data.purchase_max > 0);
  LabelEventSaleCount_->SetText(fmt::format("残り{}回", data.purchase_max - data.purchase_count));
  LabelTotalGem_->SetText("×" + base::WithCommas(data.Gem()));
  // Paid and free gems are listed apart only if there are free ones: 1000 and 200 become "1,000"
  // plus "200", while 1000 alone has no second part.
  LabelGemDetail_->SetText(data.free_gem > 0
                               ? fmt::format("ジュエル {} + [E8405F]おまけ {}こ[-]",
                                             base::WithCommas(data.toll_gem), base::WithCommas(data.free_gem))
                               : fmt::format("ジュエル {}こ", base::WithCommas(data.toll_gem)));
  ShowGifts(data.bonus_item);
}

void UIGemShopItem::ShowGifts(const std::vector<ItemData>& items) {
  // Runs over the places in the layout, not the gifts, so that unused places are switched off.
  // Gifts beyond the last place aren't shown. The sprites and labels need as many entries as
  // `ObjectGifts_`.
  for (size_t i = 0; i < ObjectGifts_.size(); ++i) {
    ObjectGifts_[i]->SetActive(i < items.size());
    if (i >= items.size()) continue;
    SpriteGifts_[i]->SetSpriteItem(items[i]);
    LabelGifts_[i]->SetText(fmt::format("{}×{}", items[i].name, items[i].count));
  }
  // After the switching, so that the grid is laid out for the gifts now visible.
  GridGifts_->Reposition();
}

void UIGemShopTitleItem::Describe(Description& d) {
  using Item = UIGemShopTitleItem;
  d.Fields<&Item::ObjectFirstPurchaseTitle_, &Item::ObjectEventPurchaseTitle_, &Item::ObjectPurchaseTitle_,
           &Item::LabelEventPurchaseTime_, &Item::LabelPurchaseTime_>();
}
COMPONENT(UIGemShopTitleItem)

void UIGemShopTitleItem::Init(ProductGroup group, const ProductData& data) {
  ObjectFirstPurchaseTitle_->SetActive(group == ProductGroup::First);
  ObjectEventPurchaseTitle_->SetActive(group == ProductGroup::Limited);
  // Festive and normal packs share this title, so exactly one of the three is on for any group.
  ObjectPurchaseTitle_->SetActive(group == ProductGroup::Festive || group == ProductGroup::Normal);
  // Stays empty for a pack without a told end, which also clears the text that the layout came
  // with.
  std::string period;
  if (data.IsEndTold()) {
    const base::Calendar start = data.event_start_time.Fields(), end = data.event_end_time.Fields();
    // The start is given with its year but no time, the end with its time but no year.
    period = fmt::format("購入期間:{}/{}/{} ～ {}/{} {:02}:{:02}", start.year, start.month, start.day,
                         end.month, end.day, end.hour, end.minute);
  }
  // Both labels get the period, whichever title is showing.
  LabelEventPurchaseTime_->SetText(period);
  LabelPurchaseTime_->SetText(period);
}

void UIGemShopLawItem::Describe(Description& d) {
  d.Handlers<&UIGemShopLawItem::OnClickTransactions, &UIGemShopLawItem::OnClickPayment>();
}
COMPONENT(UIGemShopLawItem)

void UIGemShopLawItem::OnClickTransactions() {
  // OpenOutside is a routine, so it has to be started; the handler returns without waiting for it.
  Start(UIDialogWebView::OpenOutside(WebUrlDefine::SpecifiedCommercialTransactionsUrl()));
}

void UIGemShopLawItem::OnClickPayment() {
  Start(UIDialogWebView::OpenOutside(WebUrlDefine::PaymentUrl()));
}

}  // namespace game
