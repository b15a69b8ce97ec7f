#pragma once
// A window with a list, one after the other of which tell what a new level brings.

#include "engine/ui/grid.h"
#include "engine/ui/scroll.h"
#include "game/uikit/dialogs/ui_dialog_view_base.h"

namespace game {

// Stands switched off in the layout of the level-up screens. Fill its list, then show it.
class UILevelUpDialog : public Component {
 public:
  static void Describe(Description& d);

  // The parent of what it lists.
  Object& list() const { return Grid_->object(); }
  // `did_close` runs when the player has closed it.
  void ShowDialog(std::function<void()> did_close);
  void OnClose();

 protected:
  Ref<UIDialogViewBase> View_;
  Ref<Grid> Grid_;
  std::function<void()> did_close_;
};

}  // namespace game
