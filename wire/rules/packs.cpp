/*
 * Chooses what a pack contains for one buyer, or that it isn't sold to them now. OfferOf tries the
 * first purchase, then a running festival, then the usual contents. The special offers start as
 * copies of UsualOffer and replace the parts that differ, so the paid gems depend on nothing but
 * the price.
 */
#include "wire/rules/packs.h"

#include <algorithm>
#include <vector>

#include "wire/structures/master_events.h"
#include "wire/structures/master_shop.h"
#include "wire/values.h"

namespace wire::rules {
namespace {

PackOffer FirstOffer(const PurchaseProduct& pack, const FirstPurchaseProduct* row) {
  PackOffer offer = UsualOffer(pack);
  offer.is_first = true;
  // Without a row of its own, the pack keeps its usual items and takes the first purchase bonus
  // from its own record.
  offer.free_gems = row ? row->_bonus_gem : pack._bonus_gem_first;
  if (row) {
    offer.items_of = PresentRewardable::FirstPurchaseProducts;
    offer.items_row = uint64_t{row->_id};
  }
  return offer;
}

PackOffer FestiveOffer(const PurchaseProduct& pack, const EventPurchaseProduct& row, int32_t bought) {
  PackOffer offer = UsualOffer(pack);
  offer.free_gems = row._bonus_gem;
  offer.items_of = PresentRewardable::EventPurchaseProducts;
  offer.items_row = uint64_t{row._id};
  offer.festival = &row;
  offer.bought = bought;
  offer.most = row._max_purchase_count;
  return offer;
}

}  // namespace

int32_t PaidGems(int32_t yen) {
  const int32_t gems = static_cast<int32_t>(static_cast<float>(yen) / values::Purchase::GemToJpyRate);
  // The integer division rounds down to a multiple of ten: 137 becomes 130.
  return gems / 10 * 10;
}

std::optional<PackOffer> OfferOf(const PurchaseProduct& pack,
                                 std::span<const FirstPurchaseProduct* const> first,
                                 std::span<const EventPurchaseProduct* const> festive,
                                 const PackBuyer& buyer) {
  const auto first_row = std::ranges::find(first, pack._id, &FirstPurchaseProduct::_purchase_product_id);
  const auto* own_first = first_row == first.end() ? nullptr : *first_row;
  // Once the table of first purchases has rows, a pack without one there needs a festival row to
  // be sold. If the table is empty, this restriction doesn't apply.
  const bool sells_always = own_first || first.empty();
  if (!buyer.has_bought && sells_always) return FirstOffer(pack, own_first);

  std::vector<const EventPurchaseProduct*> own;
  std::ranges::copy_if(festive, std::back_inserter(own),
                       [&](const auto* row) { return row->_purchase_product_id == pack._id; });
  if (own.empty()) return sells_always ? std::optional(UsualOffer(pack)) : std::nullopt;
  // The first row in table order whose event is running wins, if several are.
  const auto running = std::ranges::find_if(own, buyer.is_running, &EventPurchaseProduct::_event_id);
  if (running == own.end()) {
    // Between festivals, the first row's purchase limit decides: 0 keeps the usual pack on sale.
    return own.front()->_max_purchase_count == 0 ? std::optional(UsualOffer(pack)) : std::nullopt;
  }
  PackOffer offer = FestiveOffer(pack, **running, buyer.bought((*running)->_id));
  // A maximum of 0 means no limit, so it must not be compared with the count.
  if (offer.most > 0 && offer.bought >= offer.most) {
    if (!own_first) return std::nullopt;
    offer.most = 0;
  }
  return offer;
}

PackOffer UsualOffer(const PurchaseProduct& pack) {
  return {.paid_gems = PaidGems(pack._price_jpy),
          .free_gems = pack._bonus_gem_default,
          .items_row = uint64_t{pack._id}};
}

}  // namespace wire::rules
