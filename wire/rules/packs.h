#pragma once
// What the packs of the jewel shop bring. The shop shows it, the server credits it.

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

// The jewels that a price in yen buys. Those beyond them are a bonus.
int32_t PaidGems(int32_t yen);

// A pack, as one player can buy it now.
struct PackOffer {
  int32_t paid_gems = 0;
  int32_t free_gems = 0;
  // The rows of Reward that come with it.
  SymbolDefine::PresentRewardable items_of = SymbolDefine::PresentRewardable::PurchaseProducts;
  uint64_t items_row = 0;
  bool is_first = false;                           // only for who has never bought anything
  const EventPurchaseProduct* festival = nullptr;  // null for an offer without an end
  int32_t bought = 0;                              // of the festival's offer, by this player
  int32_t most = 0;                                // may be bought so often; 0: no limit
};

// Who wants to buy.
struct PackBuyer {
  bool has_bought;  // anything, ever
  std::function<bool(Id<Event>)> is_running;
  std::function<int32_t(Id<EventPurchaseProduct>)> bought;
};

// Nothing if the player can't buy the pack now. `first` and `festive` are whole tables, in their order.
std::optional<PackOffer> OfferOf(const PurchaseProduct& pack,
                                 std::span<const FirstPurchaseProduct* const> first,
                                 std::span<const EventPurchaseProduct* const> festive,
                                 const PackBuyer& buyer);
// What it brings on any other day.
PackOffer UsualOffer(const PurchaseProduct& pack);

}  // namespace wire::rules
