#pragma once
// The player's items as their list shows them, and which can be used now.

#include <array>
#include <cstdint>
#include <optional>
#include <string>
#include <vector>

#include "wire/structures/master_items.h"
#include "wire/symbols.h"

namespace game {

struct ListedItem {
  wire::SymbolDefine::Wealth Kind;
  uint64_t IdAsset;  // of its icon
  std::string Name, Detail;
  int Count;                             // also 0
  std::optional<wire::ItemCafe> Usable;  // from the list, in the player's café
};

enum class ItemTab { Cafe, Puzzle, Other };

// By ItemTab. Of the items for events, only those of the one that runs now are there.
std::array<std::vector<ListedItem>, 3> ListItems();

// What keeps a café item from being used.
enum class UseItemError {
  None,
  EventFinish,
  EventBuffAlready,
  UptensionAlready,
  SpecialCustomerCall_Limited,
  SpecialCustomerCall_NoChair,
  VipCustomerCall_Limited,
  VipCustomerCall_NoChair,
  HelpCountLeft,
};
UseItemError FindUseError(const wire::ItemCafe& item);

}  // namespace game
