/*
 * Builds the scrolling content of the gem shop from a list of offers: headings, packs and the
 * legal notices, placed from top to bottom. Show clears the previous rows and its countdown, then
 * CreateList sorts each offer into a group and adds a heading where a new one is needed. Pressing
 * a pack opens it in the ChosenPack panel rather than buying it. If the first offer has a known
 * end, a countdown runs and calls did_expire when it is over.
 */
#include "game/purchase/gem_shop_list.h"

#include <fmt/format.h>

#include <array>
#include <cstdint>
#include <string>
#include <string_view>

#include "base/text.h"
#include "engine/ui/grid.h"
#include "engine/ui/layouts.h"
#include "game/assets/bundle_sprite.h"
#include "game/frame/web_window.h"
#include "state/common/server_time.h"
#include "state/player/player.h"
#include "state/player/user.h"
#include "state/reply/web_pages.h"

namespace game {
namespace {

// The packs below one title: an event's small sets, its other packs, those for the first purchase, or all
// others.
enum class ProductGroup { Limited, Festive, First, Normal };

// The event decides first: a pack of an event is never in the First group, even if is_first is
// set.
ProductGroup GroupOf(const state::GemOffer& offer) {
  if (offer.event_id) return offer.is_small_set ? ProductGroup::Limited : ProductGroup::Festive;
  return offer.is_first ? ProductGroup::First : ProductGroup::Normal;
}

}  // namespace

// A pack and its price.
class GemPack : public Component {
 public:
  void Show(const state::GemOffer& offer, const std::string& picture) {
    SpriteGem_->SetPicture(picture);
    LabelPrice_->SetText(offer.price);
    ObjectNormalBackground_->SetActive(offer.event_id == 0);
    ObjectEventBackground_->SetActive(offer.event_id != 0);
    ObjectFirstSaleIcon_->SetActive(offer.is_first);
    // A limit of 0 means that there is none to show. With a limit of 3 and 1 bought, the text says
    // 2 left; it is also set while the icon is hidden.
    ObjectEventSaleIcon_->SetActive(offer.most > 0);
    LabelEventSaleCount_->SetText(fmt::format("残り{}回", offer.most - offer.bought));
    LabelTotalGem_->SetText("×" + base::WithCommas(offer.Gems()));
    LabelGemDetail_->SetText(offer.free_gems > 0
                                 ? fmt::format("{} + [ff0000]おまけジュエル {}コ[-]",
                                               base::WithCommas(offer.paid_gems),
                                               base::WithCommas(offer.free_gems))
                                 : fmt::format("ジュエル {}コ", base::WithCommas(offer.paid_gems)));
    ShowGifts(offer.bonus_items);
  }

  std::function<void()> did_pay;
  HANDLER(OnPay) { did_pay(); }

 private:
  // Hides the unused slots, then lets the grid close up around the visible ones. Items beyond the
  // last slot aren't shown.
  void ShowGifts(const std::vector<state::Reward>& items) {
    for (size_t i = 0; i < ObjectGifts_.size(); ++i) {
      ObjectGifts_[i]->SetActive(i < items.size());
      if (i >= items.size()) continue;
      SpriteGifts_[i]->SetSpriteItem(items[i]);
      LabelGifts_[i]->SetText(fmt::format("{}×{}", items[i].name, items[i].count));
    }
    GridGifts_->Reposition();
  }

  FIELDS(Ref<Label>, LabelPrice_, LabelTotalGem_, LabelGemDetail_, LabelEventSaleCount_);
  FIELDS(Ref<Sprite>, SpriteGem_);
  FIELDS(Ref<Object>, ObjectNormalBackground_, ObjectEventBackground_, ObjectFirstSaleIcon_,
         ObjectEventSaleIcon_);
  FIELDS(Ref<Grid>, GridGifts_);
  FIELDS(std::vector<Ref<Object>>, ObjectGifts_);
  FIELDS(std::vector<Ref<BundleSprite>>, SpriteGifts_);
  FIELDS(std::vector<Ref<Label>>, LabelGifts_);
};
COMPONENT(GemPack)

// The heading of a group.
class GemPackHeading : public Component {
 public:
  // `first`: the first pack below it.
  void Show(ProductGroup group, const state::GemOffer& first) {
    ObjectFirstPurchaseTitle_->SetActive(group == ProductGroup::First);
    ObjectEventPurchaseTitle_->SetActive(group == ProductGroup::Limited);
    ObjectPurchaseTitle_->SetActive(group == ProductGroup::Festive || group == ProductGroup::Normal);
    std::string period;
    // Only the first pack is asked, so its period stands for the whole group. Without a told end
    // the text is empty, which also clears what the layout had in both labels.
    if (first.IsEndTold()) {
      const base::Calendar start = first.event_start_time.Fields(), end = first.event_end_time.Fields();
      period = fmt::format("購入期間:{}/{}/{} ～ {}/{} {:02}:{:02}", start.year, start.month, start.day,
                           end.month, end.day, end.hour, end.minute);
    }
    LabelEventPurchaseTime_->SetText(period);
    LabelPurchaseTime_->SetText(period);
  }

 private:
  FIELDS(Ref<Object>, ObjectFirstPurchaseTitle_, ObjectEventPurchaseTitle_, ObjectPurchaseTitle_);
  FIELDS(Ref<Label>, LabelEventPurchaseTime_, LabelPurchaseTime_);
};
COMPONENT(GemPackHeading)

// The links to the legal notices.
class LegalNotices : public Component {
 public:
  HANDLER(OnTransactions) { Start(WebWindow::OpenOutside(state::WebPages::Transactions())); }
  HANDLER(OnPayment) { Start(WebWindow::OpenOutside(state::WebPages::Payment())); }
};
COMPONENT(LegalNotices)

COMPONENT(GemShopList)

void GemShopList::Show(std::vector<state::GemOffer> products) {
  // Stops the countdown of the old list first; otherwise it would go on writing the label and call
  // did_expire for packs that are gone.
  StopRoutines();
  LabelEventTime_->SetText("");
  LabelOwned_->SetText(base::WithCommas(state::ThePlayer().user->status.Gem()) + "コ");
  while (!ObjectPacks_->children().empty()) ObjectPacks_->children().back()->DestroyNow();
  Closed_->SetActive(products.empty());
  // Without packs there is neither a countdown nor the row of legal notices.
  if (products.empty()) return;
  CreateList(products);
  if (products.front().IsEndTold()) Start(CountDown(products.front().event_end_time));
}

// Offers of one group must come together: a heading is made only at the first of them, so a later
// straggler would stand below the wrong title.
void GemShopList::CreateList(const std::vector<state::GemOffer>& products) {
  float bottom = 0;
  const auto add = [&](std::string_view layout, float height) -> Object& {
    Object& row = Instantiate(layout, ObjectPacks_.get());
    // Positions are the middles of rows, counted downwards from 0. A heading of 56 sits at -28 and
    // moves the bottom to -56; the pack of 124 below it sits at -118 and moves the bottom to -180.
    row.SetPosition({0, bottom - height / 2});
    bottom -= height;
    return row;
  };
  // Needs as many places as ProductGroup has values.
  std::array<int, 4> rows{};  // by ProductGroup
  const auto count = [&](ProductGroup group) -> int& { return rows[static_cast<size_t>(group)]; };
  bool has_plain_title = false;  // that of packs without an end
  for (const state::GemOffer& offer : products) {
    const ProductGroup group = GroupOf(offer);
    // Event packs without a told end count as plain and share one title with the normal packs,
    // whichever come first.
    const bool is_plain =
        group == ProductGroup::Normal || (group == ProductGroup::Festive && !offer.IsEndTold());
    // Small sets that follow other packs of an event also go on below the title already there. If
    // they come first, they get their own.
    const bool goes_on =
        (is_plain && has_plain_title) || (group == ProductGroup::Limited && count(ProductGroup::Festive) > 0);
    if (count(group) == 0 && !goes_on) {
      PartOf<GemPackHeading>(add("purchase/GemPackHeading", 56)).Show(group, offer);
      has_plain_title |= is_plain;
    }
    // Counted before the increment, so the packs of a group get Gem01, Gem02 and so on, starting
    // anew in each group. Small sets always get Gem04.
    const std::string picture =
        fmt::format("Gem{:02}", group == ProductGroup::Limited ? 4 : count(group) + 1);
    ++count(group);
    auto& item = PartOf<GemPack>(add("purchase/GemPack", 124));
    item.Show(offer, picture);
    // Copies the offer and picture, because `offer` refers into a list that is gone once Show
    // returns.
    item.did_pay = Guard(this, [this, offer, picture] { Chosen_->Show(offer, picture); });
  }
  add("purchase/LegalNotices", 100);
}

Routine GemShopList::CountDown(base::DateTime end) {
  while (state::DateTimeNow() <= end) {
    // Whole minutes, with the seconds cut off: 1500 minutes show as 1 day 01:00, and the last
    // minute shows as 00:00 while the packs are still on sale.
    const int64_t minutes = (end - state::DateTimeNow()).ticks / base::Duration::kPerSecond / 60;
    LabelEventTime_->SetText(
        fmt::format("終了まであと　{}日 {:02}:{:02}", minutes / 1440, minutes / 60 % 24, minutes % 60));
    co_await Seconds(1);
  }
  // Must stay the last step: the shop answers by calling Show, which stops the routines of this
  // list, including this one.
  did_expire();
}

}  // namespace game
