#pragma once
// What the layout edit can open over itself.

#include "game/uikit/dialogs/ui_dialog_base.h"
#include "state/cafe/ui_cafe_edit_furniture_model.h"

namespace game {

// What can be done with the café as a whole.
enum class CafeSetting { Nothing, WallFloor, FloorWide, ChangeItem };
struct AskSetting {
  static constexpr WindowLayout kLayout{"layout_edit/CafeSettingMenu"};
  using Answer = CafeSetting;
};

// The card of one kind of furniture: how it looks, how large it is and what it does for the café.
struct ShowFurniture {
  static constexpr WindowLayout kLayout{"layout_edit/FurnitureInfo"};
  wire::Id<wire::Furniture> furniture;
};

// "It can't stand here", for a moment.
struct ShowNoRoom {
  static constexpr WindowLayout kLayout{"layout_edit/FurnitureSetUnable"};
};

// Whether the player buys all that, before the new layout is saved.
struct AskToBuy {
  static constexpr WindowLayout kLayout{"layout_edit/CafeEditPurchase"};
  using Answer = bool;
  std::vector<state::UICafeEditFurnitureModel::Purchase> purchases;
  state::UICafeEditFurnitureModel::Cost total;
};

// How many unplaced pieces of one kind are traded in for presents. Answers whether any were.
struct AskToExchange {
  static constexpr WindowLayout kLayout{"layout_edit/FurnitureExchange"};
  using Answer = bool;
  wire::Id<wire::Furniture> furniture;
};

}  // namespace game
