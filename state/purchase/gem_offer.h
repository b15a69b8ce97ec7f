#pragma once
// The packs that the gem shop sells to this player.

#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/missions/reward.h"
#include "wire/id.h"

namespace wire {
struct Event;
struct PurchaseProduct;
struct ResponsePurchaseGet;
}  // namespace wire

namespace state {

// A pack of gems, as it is offered now.
struct GemOffer {
  std::string product_id;  // the store's id
  std::string price;       // as the store writes it
  int paid_gems = 0;
  int free_gems = 0;  // on top of those
  std::vector<Reward> bonus_items;
  bool is_first = false;      // only offered to players who have never bought anything
  bool is_small_set = false;  // one of an event's small sets

  // The event of an offer; 0 and no dates for others.
  wire::Id<wire::Event> event_id;
  base::DateTime event_start_time, event_end_time;
  int bought = 0;  // how often the player has bought it
  int most = 0;    // how often they may; 0 for no limit

  int Gems() const { return paid_gems + free_gems; }
  // Whether players are told when the offer ends.
  bool IsEndTold() const;
};

// The store's id of a pack.
std::string ProductIdOf(const wire::PurchaseProduct& pack);
// The packs that the player can buy now, those of events first. `bought` is the server's record of earlier
// purchases. The prices stay empty: only the store knows them.
std::vector<GemOffer> GetGemOffers(const wire::ResponsePurchaseGet& bought);

}  // namespace state
