#pragma once
// The contents of the packs in the gem shop, for the shop and the server.

#include <cstdint>
#include <functional>
#include <optional>
#include <span>

#include "wire/id.h"
#include "wire/symbols.h"

namespace wire {
struct Event;
struct EventPurchaseProduct;
struct FirstPurchaseProduct;
struct PurchaseProduct;
}  // namespace wire

namespace wire::rules {

// The number of gems that a price in yen pays for. Any others are a bonus.
int32_t PaidGems(int32_t yen);

// A pack as offered to a player now.
struct PackOffer {
  int32_t paid_gems = 0;
  int32_t free_gems = 0;
  // The rows of Reward that are included.
  PresentRewardable items_of = PresentRewardable::PurchaseProducts;
  uint64_t items_row = 0;
  bool is_first = false;                           // only for a player's first purchase
  const EventPurchaseProduct* festival = nullptr;  // null if the offer has no end
  int32_t bought = 0;                              // how often this player has bought the festival's offer
  int32_t most = 0;                                // maximum number of purchases; 0: no limit
};

// The buyer.
struct PackBuyer {
  bool has_bought;  // anything, ever
  std::function<bool(Id<Event>)> is_running;
  std::function<int32_t(Id<EventPurchaseProduct>)> bought;
};

// Returns nothing if the player can't buy the pack now. `first` and `festive` are the whole tables, in order.
std::optional<PackOffer> OfferOf(const PurchaseProduct& pack,
                                 std::span<const FirstPurchaseProduct* const> first,
                                 std::span<const EventPurchaseProduct* const> festive,
                                 const PackBuyer& buyer);
// The pack without a special offer.
PackOffer UsualOffer(const PurchaseProduct& pack);

}  // namespace wire::rules
