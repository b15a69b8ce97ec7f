#include "game/purchase/ui_gem_shop.h"

#include <fmt/format.h>

#include <array>

#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/purchase/ui_gem_shop_item.h"
#include "state/common/server_time.h"

namespace game {

void UIGemShop::Describe(Description& d) {
  d.Fields<&UIGemShop::ObjectNotPay_, &UIGemShop::ObjectGrid_, &UIGemShop::PayDetail_,
           &UIGemShop::LabelEventTime_>();
  d.Handlers<&UIGemShop::OnClickClose>();
}
COMPONENT(UIGemShop)

void UIGemShop::Init(std::vector<ProductData> products) {
  StopRoutines();
  LabelEventTime_->SetText("");
  while (!ObjectGrid_->object().children().empty()) ObjectGrid_->object().children().back()->DestroyNow();
  ObjectNotPay_->SetActive(products.empty());
  if (products.empty()) return;
  CreateList(products);
  if (products.front().IsEndTold()) Start(CountDown(products.front().event_end_time));
}

void UIGemShop::CreateList(const std::vector<ProductData>& products) {
  Object& grid = ObjectGrid_->object();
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
      InstantiateAs<UIGemShopTitleItem>("purchase/GemShopTitleItem", &grid)->Init(group, data);
      has_plain_title |= is_plain;
    }
    const int picture = group == ProductGroup::Limited ? 0 : count(group);
    ++count(group);
    auto& item = *InstantiateAs<UIGemShopItem>("purchase/GemShopItem", &grid);
    item.Init(data, picture);
    item.did_pay = Guard(this, [this, data, picture] { PayDetail_->Init(data, picture, did_buy); });
  }
  Instantiate("purchase/GemShopLawItem", &grid);
  ObjectGrid_->Reposition();
}

Routine UIGemShop::CountDown(base::DateTime end) {
  while (DateTimeNow() <= end) {
    const int64_t minutes = (end - DateTimeNow()).ticks / base::Span::kPerSecond / 60;
    LabelEventTime_->SetText(
        fmt::format("終了まであと　{}日 {:02}:{:02}", minutes / 1440, minutes / 60 % 24, minutes % 60));
    co_await Seconds(1);
  }
  did_expire();
}

void UIGemShop::PayDetailClose() {
  if (PayDetail_->object().IsActiveItself()) PayDetail_->OnClickClose();
}

}  // namespace game
