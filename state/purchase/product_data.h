#pragma once
// What the gem shop sells to this player.

#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/missions/item_data.h"
#include "wire/id.h"

namespace wire {
struct Event;
struct PurchaseProduct;
struct ResponsePurchaseGet;
}  // namespace wire

namespace state {

// A pack of gems, as it is offered now.
struct ProductData {
  std::string product_id;  // by which the store knows it
  std::string price;       // as the store writes it
  int toll_gem = 0;        // gems that are paid for
  int free_gem = 0;        // gems on top of them
  std::vector<ItemData> bonus_item;
  bool first_flag = false;        // only offered to players who have never bought anything
  bool count_limit_flag = false;  // one of the small festive sets

  // Of a festival's offer; 0 and no dates for others.
  wire::Id<wire::Event> event_id;
  base::DateTime event_start_time, event_end_time;
  int purchase_count = 0;  // by this player
  int purchase_max = 0;    // 0: as often as one likes

  int Gem() const { return toll_gem + free_gem; }
  // Players are told when it ends.
  bool IsEndTold() const;
};

// The store's id of a pack.
std::string ProductIdOf(const wire::PurchaseProduct& pack);
// What the player can buy now, festivals first. `bought` is what the server knows of his purchases. The
// prices stay empty: only the store knows them.
std::vector<ProductData> GetProductData(const wire::ResponsePurchaseGet& bought);

}  // namespace state
