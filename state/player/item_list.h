#pragma once
// The player's items as their list shows them, and which can be used now.

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "wire/structures/master_items.h"
#include "wire/symbols.h"

namespace state {

struct ListedItem {
  wire::Wealth kind;
  uint64_t asset_id;  // of its icon
  std::string name, detail;
  int count;                             // may be 0
  std::optional<wire::ItemCafe> usable;  // set if it can be used now, in the player's café
};

enum class ItemTab { Cafe, Puzzle, Other };

// By ItemTab. Items for events are listed only while their event runs.
std::array<std::vector<ListedItem>, 3> ListItems();

// Why a café item can't be used.
enum class UseItemError {
  None,
  EventFinish,
  EventBuffAlready,
  UptensionAlready,
  SpecialCustomerCallLimited,
  SpecialCustomerCallNoChair,
  VipCustomerCallLimited,
  VipCustomerCallNoChair,
  HelpCountLeft,
};
UseItemError FindUseError(const wire::ItemCafe& item);

}  // namespace state
