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
  int toll_gem = 0;        // gems that are paid for
  int free_gem = 0;        // gems on top of them
  std::vector<Reward> bonus_item;
  bool first_flag = false;        // only offered to players who have never bought anything
  bool count_limit_flag = false;  // one of an event's small sets

  // The event of an offer; 0 and no dates for others.
  wire::Id<wire::Event> event_id;
  base::DateTime event_start_time, event_end_time;
  int purchase_count = 0;  // by this player
  int purchase_max = 0;    // 0 for no limit

  int Gem() const { return toll_gem + free_gem; }
  // Whether players are told when the offer ends.
  bool IsEndTold() const;
};

// The store's id of a pack.
std::string ProductIdOf(const wire::PurchaseProduct& pack);
// The packs that the player can buy now, those of events first. `bought` is the server's record of earlier
// purchases. The prices stay empty: only the store knows them.
std::vector<GemOffer> GetGemOffers(const wire::ResponsePurchaseGet& bought);

}  // namespace state
