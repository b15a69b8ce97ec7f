/*
 * Turns the master table of gem packs into the sorted list that the shop shows. For each visible
 * Android pack, GetGemOffers lets the wire rules decide from the player's purchases and the
 * running events whether and how it is offered, and Make fills in gems, bonus items and event
 * dates. The player's schedule and the reply's purchase record must be there before the call, as
 * both are dereferenced unchecked.
 */
#include "state/purchase/gem_offer.h"

#include <algorithm>
#include <cstdint>
#include <tuple>

#include "base/text.h"
#include "state/common/server_time.h"
#include "state/missions/events.h"
#include "state/player/player.h"
#include "state/tables/master.h"
#include "wire/api/purchase.h"
#include "wire/rules/packs.h"
#include "wire/rules/periods.h"
#include "wire/structures/master_events.h"
#include "wire/structures/master_rewards.h"
#include "wire/structures/master_shop.h"
#include "wire/values.h"

namespace state {
namespace {

// The pointers lead into the master table's own rows, so they must not be kept longer than the
// table.
template <typename Row>
std::vector<const Row*> AllRows() {
  std::vector<const Row*> rows;
  for (const Row& row : master::Table<Row>()) rows.push_back(&row);
  return rows;
}

GemOffer Make(const wire::PurchaseProduct& pack, const wire::rules::PackOffer& terms) {
  // A token that isn't a number becomes 0, which lies outside the small sets' range of 7 to 10.
  const int number = base::ReadNumber<int>(pack._product_short_token).value_or(0);
  GemOffer offer{.product_id = ProductIdOf(pack),
                 .paid_gems = terms.paid_gems,
                 .free_gems = terms.free_gems,
                 .is_first = terms.is_first,
                 .is_small_set = number >= 7 && number <= 10,
                 .bought = terms.bought,
                 .most = terms.most};
  for (const auto* reward :
       master::Where(&wire::Reward::_rewardable_id, terms.items_row, &wire::Reward::_rewardable_type,
                     static_cast<int>(terms.items_of))) {
    offer.bonus_items.emplace_back(*reward);
  }
  if (terms.festival) {
    const Schedule& schedule = *ThePlayer().schedule;
    offer.event_id = terms.festival->_event_id;
    offer.event_start_time = schedule.StartOf(offer.event_id, Schedulable::Events);
    offer.event_end_time = schedule.EndOf(offer.event_id, Schedulable::Events);
  }
  return offer;
}

}  // namespace

bool GemOffer::IsEndTold() const {
  return event_id && wire::rules::IsEndTold(event_end_time, DateTimeNow());
}

std::string ProductIdOf(const wire::PurchaseProduct& pack) {
  return std::string(wire::values::ProductIdPrefix::Googleplay) + pack._product_short_token;
}

std::vector<GemOffer> GetGemOffers(const wire::ResponsePurchaseGet& bought) {
  const wire::UserPurchase& player = *bought._user_purchase_data;
  // Which flag counts as having bought depends on whether the reply brings a list of event
  // purchases.
  const wire::rules::PackBuyer buyer{.has_bought = bought._user_event_purchase_product_list
                                                       ? player._first_purchased_flag
                                                       : player._paying_user_flag,
                                     .is_running =
                                         [](wire::Id<wire::Event> event) {
                                           return ThePlayer().schedule->IsInTime(event, Schedulable::Events);
                                         },
                                     .bought =
                                         [&](wire::Id<wire::EventPurchaseProduct> festive) {
                                           for (const auto& row : bought._user_event_purchase_product_list) {
                                             if (row->_event_purchase_product_id == festive)
                                               return row->_total_purchase_count;
                                           }
                                           // No row for the pack means that it hasn't been bought
                                           // yet.
                                           return 0;
                                         }};
  const auto first = AllRows<wire::FirstPurchaseProduct>();
  const auto festive = AllRows<wire::EventPurchaseProduct>();
  std::vector<GemOffer> products;
  for (const wire::PurchaseProduct& pack : master::Table<wire::PurchaseProduct>()) {
    if (!pack._view_flag || pack._platform_type != wire::Platform::Android) continue;
    // Without terms the pack isn't for this player now and is left out.
    if (const auto terms = wire::rules::OfferOf(pack, first, festive, buyer))
      products.push_back(Make(pack, *terms));
  }
  // Sorts by event id downwards: events 12 and 9 and no event give -12, -9 and 0, so packs without
  // an event come last. Within an event small sets lead, since false sorts before true, then lower
  // limits, with 0 for no limit in front. Other packs share -1, so their limit doesn't matter.
  // Ties keep the table's order.
  std::ranges::stable_sort(products, {}, [](const GemOffer& offer) {
    const int most = offer.event_id ? offer.most : -1;
    return std::tuple(-static_cast<int64_t>(uint64_t{offer.event_id}), !offer.is_small_set, most,
                      !offer.is_first);
  });
  return products;
}

}  // namespace state
