#include "game/purchase/ui_gem_shop.h"

#include <fmt/format.h>

#include <array>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/purchase/ui_gem_shop_item.h"
#include "state/common/server_time.h"

namespace game {

void UIGemShop::Describe(Description& d) {
  d.Fields<&UIGemShop::ObjNotPay_, &UIGemShop::ObjGrid_, &UIGemShop::payDetail_, &UIGemShop::LblEventTime_>();
  d.Handlers<&UIGemShop::OnClickClose>();
}
COMPONENT(UIGemShop)

void UIGemShop::Init(std::vector<ProductData> products) {
  StopRoutines();
  LblEventTime_->SetText("");
  while (!ObjGrid_->object().children().empty()) ObjGrid_->object().children().back()->DestroyNow();
  ObjNotPay_->SetActive(products.empty());
  if (products.empty()) return;
  CreateList(products);
  if (products.front().IsEndTold()) Start(CountDown(products.front().EventEndTime));
}

void UIGemShop::CreateList(const std::vector<ProductData>& products) {
  Object& grid = ObjGrid_->object();
  std::array<int, 4> rows{};  // by ProductGroup
  const auto count = [&](ProductGroup group) -> int& { return rows[static_cast<size_t>(group)]; };
  bool has_plain_title = false;  // that of packs without an end
  for (const ProductData& data : products) {
    const ProductGroup group = GroupOf(data);
    const bool is_plain =
        group == ProductGroup::Normal || (group == ProductGroup::Festive && !data.IsEndTold());
    const bool goes_on =
        (is_plain && has_plain_title) || (group == ProductGroup::Limited && count(ProductGroup::Festive) > 0);
    if (count(group) == 0 && !goes_on) {
      InstantiateAs<UIGemShopTitleItem>("Purchase/UIGemShopTitleItem", &grid)->Init(group, data);
      has_plain_title |= is_plain;
    }
    const int picture = group == ProductGroup::Limited ? 0 : count(group);
    ++count(group);
    auto& item = *InstantiateAs<UIGemShopItem>("Purchase/UIGemShopItem", &grid);
    item.Init(data, picture);
    item.didPay = Guard(this, [this, data, picture] { payDetail_->Init(data, picture, didBuy); });
  }
  Instantiate("Purchase/UIGemShopLawItem", &grid);
  ObjGrid_->Reposition();
}

Routine UIGemShop::CountDown(base::DateTime end) {
  while (DateTimeNow() <= end) {
    const int64_t minutes = (end - DateTimeNow()).ticks / base::Span::kPerSecond / 60;
    LblEventTime_->SetText(
        fmt::format("終了まであと　{}日 {:02}:{:02}", minutes / 1440, minutes / 60 % 24, minutes % 60));
    co_await Seconds(1);
  }
  didExpire();
}

void UIGemShop::PayDetailClose() {
  if (payDetail_->object().IsActiveItself()) payDetail_->OnClickClose();
}

}  // namespace game
