#pragma once
// The windows of the layout edit.

#include <vector>

#include "game/uikit/windows/window_base.h"
#include "state/cafe/layout_draft.h"

namespace game {

// Asks what to do with the café as a whole.
enum class CafeSetting { Nothing, WallFloor, FloorWide, ChangeItem };
struct AskSetting {
  static constexpr WindowLayout kLayout{"layout_edit/SettingWindow"};
  using Answer = CafeSetting;
};

// The picture, the size and the effects of a kind of furniture.
struct ShowFurniture {
  static constexpr WindowLayout kLayout{"layout_edit/FurnitureWindow"};
  wire::Id<wire::Furniture> furniture;
};

// "It can't be placed here", for a moment.
struct ShowNoRoom {
  static constexpr WindowLayout kLayout{"layout_edit/NoRoomWindow"};
};

// Asks whether to buy all this, before the new layout is saved. What costs nothing is a present.
struct AskToBuy {
  static constexpr WindowLayout kLayout{"layout_edit/BuyWindow"};
  using Answer = bool;
  std::vector<state::LayoutDraft::Purchase> purchases;
  state::LayoutDraft::Cost total;
};

// Asks how many unplaced pieces of a kind to exchange for presents. The answer is true if any were exchanged.
struct AskToExchange {
  static constexpr WindowLayout kLayout{"layout_edit/ExchangeWindow"};
  using Answer = bool;
  wire::Id<wire::Furniture> furniture;
};

}  // namespace game
