#include "state/purchase/gem_offer.h"

#include <algorithm>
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

template <typename Row>
std::vector<const Row*> AllRows() {
  std::vector<const Row*> rows;
  for (const Row& row : master::Table<Row>()) rows.push_back(&row);
  return rows;
}

GemOffer Make(const wire::PurchaseProduct& pack, const wire::rules::PackOffer& offer) {
  const int number = base::ReadNumber<int>(pack._product_short_token).value_or(0);
  GemOffer data{.product_id = ProductIdOf(pack),
                .toll_gem = offer.paid_gems,
                .free_gem = offer.free_gems,
                .first_flag = offer.is_first,
                .count_limit_flag = number >= 7 && number <= 10,
                .purchase_count = offer.bought,
                .purchase_max = offer.most};
  for (const auto* reward :
       master::Where(&wire::Reward::_rewardable_id, offer.items_row, &wire::Reward::_rewardable_type,
                     static_cast<int>(offer.items_of))) {
    data.bonus_item.emplace_back(*reward);
  }
  if (offer.festival) {
    const Schedule& schedule = *ThePlayer().schedule;
    data.event_id = offer.festival->_event_id;
    data.event_start_time = schedule.StartOf(data.event_id, Schedulable::Events);
    data.event_end_time = schedule.EndOf(data.event_id, Schedulable::Events);
  }
  return data;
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
                                           return 0;
                                         }};
  const auto first = AllRows<wire::FirstPurchaseProduct>();
  const auto festive = AllRows<wire::EventPurchaseProduct>();
  std::vector<GemOffer> products;
  for (const wire::PurchaseProduct& pack : master::Table<wire::PurchaseProduct>()) {
    if (!pack._view_flag || pack._platform_type != wire::Platform::Android) continue;
    if (const auto offer = wire::rules::OfferOf(pack, first, festive, buyer))
      products.push_back(Make(pack, *offer));
  }
  std::ranges::stable_sort(products, {}, [](const GemOffer& data) {
    const int most = data.event_id ? data.purchase_max : -1;
    return std::tuple(-static_cast<int64_t>(uint64_t{data.event_id}), !data.count_limit_flag, most,
                      !data.first_flag);
  });
  return products;
}

}  // namespace state
