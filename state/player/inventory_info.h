#pragma once
// The items that the player owns: for puzzles, gachas, staff cards and the café.

#include <cstdint>
#include <vector>

#include "wire/list.h"
#include "wire/structures/master_items.h"
#include "wire/symbols.h"

namespace wire {
struct UserItem;
}

namespace state {

using wire::SymbolDefine::Wealth;

template <typename Master>
struct ItemStruct {
  Master item;
  int count = 0;
};

// Each list holds an item once, in the order in which they came.
class InventoryInfo {
 public:
  std::vector<ItemStruct<wire::ItemPuzzle>> stage_item_data;  // also those that are used up
  std::vector<ItemStruct<wire::ItemGachaTicket>> gacha_ticket_item_data;
  std::vector<ItemStruct<wire::ItemBreakLimit>> break_limit_item_data;
  std::vector<ItemStruct<wire::ItemCafe>> cafe_item_data;

  // 0 for what the player hasn't, and for kinds that aren't items.
  int GetCount(Wealth wealth, uint64_t id) const;
  // Given on this side, until the server says the same.
  void AddItem(Wealth wealth, uint64_t id, int count);

  // The server's word on some items; others stay.
  void UpdateItems(const wire::List<wire::UserItem>& items);

  // The first café item that does this; null if the player has none.
  const ItemStruct<wire::ItemCafe>* FindCafeItem(wire::SymbolDefine::CafeEffectable effect) const;
};

}  // namespace state
