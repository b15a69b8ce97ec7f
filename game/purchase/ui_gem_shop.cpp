/*
 * Fills the gem shop's list and keeps it current. Init clears the old rows, CreateList stacks the
 * new ones from the top down, and CountDown runs until the first pack's event ends, then asks the
 * owner for new packs through `did_expire`.
 */
#include "game/purchase/ui_gem_shop.h"

#include <fmt/format.h>

#include <array>

#include "base/text.h"
#include "engine/object/description.h"
#include "engine/ui/layouts.h"
#include "game/purchase/ui_gem_shop_item.h"
#include "state/common/server_time.h"
#include "state/player/game_data_info.h"
#include "state/player/user_info.h"

namespace game {

void UIGemShop::Describe(Description& d) {
  d.Fields<&UIGemShop::ObjectNotPay_, &UIGemShop::ObjectPacks_, &UIGemShop::PayDetail_,
           &UIGemShop::LabelOwned_, &UIGemShop::LabelEventTime_>();
  d.Handlers<&UIGemShop::OnClickClose>();
}
COMPONENT(UIGemShop)

void UIGemShop::Init(std::vector<ProductData> products) {
  // Ends the countdown of the previous list, which would otherwise go on writing to the same
  // label.
  StopRoutines();
  LabelEventTime_->SetText("");
  LabelOwned_->SetText(base::WithCommas(GameDataInfo::Inst().user->user_status.Gem()) + "こ");
  while (!ObjectPacks_->children().empty()) ObjectPacks_->children().back()->DestroyNow();
  ObjectNotPay_->SetActive(products.empty());
  if (products.empty()) return;
  CreateList(products);
  if (products.front().IsEndTold()) Start(CountDown(products.front().event_end_time));
}

void UIGemShop::CreateList(const std::vector<ProductData>& products) {
  float bottom = 0;
  const auto add = [&](std::string_view layout, float height) -> Object& {
    Object& row = Instantiate(layout, ObjectPacks_.get());
    // A row is placed by its middle: a title of 56 sits at -28, the pack of 124 below it at -118,
    // and the next row starts at -180.
    row.SetPosition({0, bottom - height / 2});
    bottom -= height;
    return row;
  };
  std::array<int, 4> rows{};  // by ProductGroup
  const auto count = [&](ProductGroup group) -> int& { return rows[static_cast<size_t>(group)]; };
  bool has_plain_title = false;  // that of packs without an end
  for (const ProductData& data : products) {
    const ProductGroup group = GroupOf(data);
    // Normal packs and festive ones without an end share a single title.
    const bool is_plain =
        group == ProductGroup::Normal || (group == ProductGroup::Festive && !data.IsEndTold());
    // Limited packs that follow festive ones also go on without a title of their own.
    const bool goes_on =
        (is_plain && has_plain_title) || (group == ProductGroup::Limited && count(ProductGroup::Festive) > 0);
    if (count(group) == 0 && !goes_on) {
      PartOf<UIGemShopTitleItem>(add("purchase/GemShopTitleItem", 56)).Init(group, data);
      has_plain_title |= is_plain;
    }
    const int picture = group == ProductGroup::Limited ? 3 : count(group);
    ++count(group);
    auto& item = PartOf<UIGemShopItem>(add("purchase/GemShopItem", 124));
    item.Init(data, picture);
    // Captures a copy of the pack, because the vector is gone by the time the player taps.
    item.did_pay = Guard(this, [this, data, picture] { PayDetail_->Init(data, picture, did_buy); });
  }
  add("purchase/GemShopLawItem", 100);
}

Routine UIGemShop::CountDown(base::DateTime end) {
  while (DateTimeNow() <= end) {
    // Whole minutes, rounded down: 1500 give 1 day and 01:00.
    const int64_t minutes = (end - DateTimeNow()).ticks / base::Span::kPerSecond / 60;
    LabelEventTime_->SetText(
        fmt::format("終了まであと　{}日 {:02}:{:02}", minutes / 1440, minutes / 60 % 24, minutes % 60));
    co_await Seconds(1);
  }
  // Has to stay last: the owner may refill the list, and Init stops this routine.
  did_expire();
}

void UIGemShop::PayDetailClose() {
  if (PayDetail_->object().IsActiveItself()) PayDetail_->OnClickClose();
}

}  // namespace game
