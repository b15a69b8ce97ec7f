/*
 * Keeps four typed item lists and picks one by the kind of item, so that counting, adding and
 * updating share one path: choose the list, look up the id, then change or append the entry.
 * Replies carry totals that replace a count, while local additions are added to it. Kinds without
 * a list have no effect.
 */
#include "state/player/inventory.h"

#include <algorithm>
#include <cstdint>

#include "state/tables/master.h"
#include "wire/structures/user_cafe.h"

namespace state {
namespace {

using wire::CafeEffectable;

template <typename Items>
auto Find(Items& items, uint64_t id) {
  return std::ranges::find_if(items, [&](const auto& owned) { return owned.item._id == id; });
}

// Calls `what` with the list that holds items of this kind, if there is one.
template <typename Info, typename Function>
void WithList(Info& info, Wealth wealth, Function what) {
  switch (wealth) {
    case Wealth::ItemPuzzles:
      return what(info.puzzle_items);
    case Wealth::ItemGachaTickets:
      return what(info.gacha_tickets);
    case Wealth::ItemBreakLimits:
      return what(info.break_limit_items);
    case Wealth::ItemCafes:
      return what(info.cafe_items);
    default:
      return;
  }
}

// Copies the master row into the list. An id that the master tables don't have adds nothing.
template <typename Master>
void Append(std::vector<OwnedItem<Master>>& items, uint64_t id, int count) {
  if (const Master* row = master::Find<Master>(id)) items.push_back({*row, count});
}

}  // namespace

int Inventory::GetCount(Wealth wealth, wire::AnyId id) const {
  int count = 0;
  WithList(*this, wealth, [&](const auto& items) {
    if (const auto owned = Find(items, id); owned != items.end()) count = owned->count;
  });
  return count;
}

void Inventory::AddItem(Wealth wealth, wire::AnyId id, int count) {
  WithList(*this, wealth, [&](auto& items) {
    if (const auto owned = Find(items, id); owned != items.end()) {
      owned->count += count;
    } else {
      Append(items, id, count);
    }
  });
}

void Inventory::UpdateItems(const wire::List<wire::UserItem>& items) {
  for (const auto& news : items) {
    const Wealth wealth{news->_useable_type};
    // A count of 0 or less removes an item, but a puzzle item stays, or is even added, with 0.
    const bool is_kept = news->_num > 0 || wealth == Wealth::ItemPuzzles;
    WithList(*this, wealth, [&](auto& list) {
      const auto owned = Find(list, news->_useable_id);
      if (owned == list.end()) {
        if (is_kept) Append(list, news->_useable_id, news->_num);
      } else if (is_kept) {
        // Replaced, not added: with 5 held and 3 in the reply, 3 remain.
        owned->count = news->_num;
      } else {
        list.erase(owned);
      }
    });
  }
}

// The pointer leads into cafe_items, so adding or erasing there can leave it dangling.
const OwnedItem<wire::ItemCafe>* Inventory::FindCafeItem(CafeEffectable effect) const {
  for (const auto& owned : cafe_items) {
    if (owned.item._cafe_effectable_type == effect) return &owned;
  }
  return nullptr;
}

}  // namespace state
