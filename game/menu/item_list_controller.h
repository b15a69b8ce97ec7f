#pragma once
// The list of the player's items.

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/menu/item_list_element.h"
#include "game/uikit/dialogs/ui_dialog_base.h"
#include "game/uikit/lists/tab_button.h"

namespace game {

// Items for the café, for the puzzle, and all others, each on a tab. In the player's own café those for the
// café can be used from here. What it lists is what he had when it was opened.
class ItemListController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create();

  void OnTab(state::ItemTab tab) { SelectTab(tab); }
  void OnClickHelp();
  void OnClickClose() { Close({}); }

 private:
  void SelectTab(state::ItemTab tab);
  // Asks, and lets the item work; the list closes for it.
  Routine Use(state::ListedItem item);

  Ref<Grid> Grid_;
  Ref<Scroll> Scroll_;
  Ref<Object> ScrollBar_, Empty_;
  std::vector<Ref<TabButton>> Tabs_;  // by ItemTab
  std::array<std::vector<state::ListedItem>, 3> lists_;
  RoutineHandle use_;
};

}  // namespace game
