/*
 * Turns the inventory into the three tabs of the item list, and tells why a café item can't be
 * used at the moment. These are separate steps: an entry with `usable` set has only passed the
 * event filter, and FindUseError then checks the condition that belongs to the item's effect. Both
 * read the live state through ThePlayer() and change nothing.
 */
#include "state/player/item_list.h"

#include <algorithm>
#include <functional>

#include "state/cafe/cafe.h"
#include "state/cafe/furnishings.h"
#include "state/cafe/uptension.h"
#include "state/missions/events.h"
#include "state/orders/cafe_orders.h"
#include "state/player/inventory.h"
#include "state/player/player.h"
#include "state/player/user.h"

namespace state {
namespace {

using wire::CafeEffectable;

template <typename Master>
void Add(std::vector<ListedItem>& list, Wealth kind, const OwnedItem<Master>& owned) {
  const Master& item = owned.item;
  list.push_back({kind, uint64_t{item._item_asset_id}, item._name, item._detail, owned.count, {}});
}

// Only event point items depend on the time: the running event must be the one whose id the item
// carries.
bool IsForNow(const wire::ItemCafe& item) {
  if (CafeEffectable{item._cafe_effectable_type} != CafeEffectable::EventPoints) return true;
  const auto event = ThePlayer().events->Running();
  return event && event->event_point_id == item._cafe_effectable_id;
}

template <typename Kind>
int CountCustomers(const StepOrders<Kind>& orders) {
  return static_cast<int>(
      std::ranges::count_if(orders.Open(), [](const auto& order) { return !order->IsExpired(); }));
}

UseItemError FindEventError() {
  const auto event = ThePlayer().events->Running();
  if (!event) return UseItemError::EventFinish;
  return event->IsBuffed() ? UseItemError::EventBuffAlready : UseItemError::None;
}

// The limit is checked before the chairs, so it wins if both apply. One VIP at a time is allowed,
// and specials up to appear_count, but both share the chairs: 2 specials and 1 VIP with 3 chairs
// at tables leave no room, as 3 < 3 is false.
UseItemError FindCustomerError(bool is_vip) {
  const Cafe& cafe = *ThePlayer().cafe;
  const int specials = CountCustomers(cafe.orders->special), vips = CountCustomers(cafe.orders->vip);
  const bool is_limited = is_vip ? vips > 0 : specials >= cafe.orders->special.appear_count;
  const bool has_chair = specials + vips < cafe.furniture->CountChairsWithTable();
  if (is_limited)
    return is_vip ? UseItemError::VipCustomerCallLimited : UseItemError::SpecialCustomerCallLimited;
  if (has_chair) return UseItemError::None;
  return is_vip ? UseItemError::VipCustomerCallNoChair : UseItemError::SpecialCustomerCallNoChair;
}

}  // namespace

std::array<std::vector<ListedItem>, 3> ListItems() {
  const Inventory& owned = *ThePlayer().inventory;
  std::array<std::vector<ListedItem>, 3> lists;
  // The names must follow the order of ItemTab, by which the lists are indexed.
  auto& [cafe, puzzle, other] = lists;

  for (const auto& item : owned.puzzle_items) Add(puzzle, Wealth::ItemPuzzles, item);
  for (const auto& item : owned.gacha_tickets) Add(other, Wealth::ItemGachaTickets, item);
  // Sorted in a copy, highest rarity first; the inventory keeps its order, and items of equal
  // rarity keep theirs.
  auto crystals = owned.break_limit_items;
  std::ranges::stable_sort(crystals, std::greater(), [](const auto& item) { return item.item._rarity; });
  for (const auto& item : crystals) Add(other, Wealth::ItemBreakLimits, item);

  for (const auto& item : owned.cafe_items) {
    // This flag is tested first: such items land in the last tab, skip the event check and never
    // get `usable`.
    if (item.item._display_other_flag) {
      Add(other, Wealth::ItemCafes, item);
    } else if (IsForNow(item.item)) {
      Add(cafe, Wealth::ItemCafes, item);
      cafe.back().usable = item.item;
    }
  }
  return lists;
}

UseItemError FindUseError(const wire::ItemCafe& item) {
  const Player& player = ThePlayer();
  switch (CafeEffectable{item._cafe_effectable_type}) {
    case CafeEffectable::EventPoints:
      return FindEventError();
    case CafeEffectable::Uptension:
      return player.cafe->uptension->IsOn() ? UseItemError::UptensionAlready : UseItemError::None;
    case CafeEffectable::SpecialCustomerCall:
      return FindCustomerError(false);
    case CafeEffectable::VipCustomerCall:
      return FindCustomerError(true);
    case CafeEffectable::RecoverHelpCount:
      return player.user->status.IsHelpable() ? UseItemError::HelpCountLeft : UseItemError::None;
    default:
      return UseItemError::None;
  }
}

}  // namespace state
