#pragma once
// The items that the player owns: for puzzles, gachas, staff cards and the café.

#include <vector>

#include "wire/list.h"
#include "wire/structures/master_items.h"
#include "wire/symbols.h"

namespace wire {
struct UserItem;
}

namespace state {

using wire::Wealth;

template <typename Master>
struct OwnedItem {
  Master item;
  int count = 0;
};

// Each item is in its list once.
class Inventory {
 public:
  std::vector<OwnedItem<wire::ItemPuzzle>> puzzle_items;  // also those that are used up
  std::vector<OwnedItem<wire::ItemGachaTicket>> gacha_tickets;
  std::vector<OwnedItem<wire::ItemBreakLimit>> break_limit_items;
  std::vector<OwnedItem<wire::ItemCafe>> cafe_items;

  // 0 if the player has none, and for kinds that aren't items.
  int GetCount(Wealth wealth, wire::AnyId id) const;
  // Adds items without waiting for the server's reply.
  void AddItem(Wealth wealth, wire::AnyId id, int count);

  // Updates some items from a reply.
  void UpdateItems(const wire::List<wire::UserItem>& items);

  // The first café item with this effect; null if the player has none.
  const OwnedItem<wire::ItemCafe>* FindCafeItem(wire::CafeEffectable effect) const;
};

}  // namespace state
