#pragma once
// What the jewel shop sells to this player.

#include <string>
#include <vector>

#include "base/ticks.h"
#include "state/missions/item_data.h"

namespace wire {
struct PurchaseProduct;
struct ResponsePurchaseGet;
}  // namespace wire

namespace game {

// A pack of jewels, as it is offered now.
struct ProductData {
  std::string ProductId;  // by which the store knows it
  std::string Price;      // as the store writes it
  int TollGem = 0;        // paid jewels
  int FreeGem = 0;        // those on top
  std::vector<ItemData> BonusItem;
  bool FirstFlag = false;       // only for who has never bought anything
  bool CountLimitFlag = false;  // one of the small festive sets

  // Of a festival's offer; 0 and no dates for others.
  uint64_t EventId = 0;
  base::DateTime EventStartTime, EventEndTime;
  int PurchaseCount = 0;  // by this player
  int PurchaseMax = 0;    // 0: as often as one likes

  int Gem() const { return TollGem + FreeGem; }
  // Players are told when it ends.
  bool IsEndTold() const;
};

// The store's id of a pack.
std::string ProductIdOf(const wire::PurchaseProduct& pack);
// In the order of the list: festivals first. `bought` is what the server knows of the player's purchases. The
// prices are left out.
std::vector<ProductData> GetProductData(const wire::ResponsePurchaseGet& bought);

}  // namespace game
