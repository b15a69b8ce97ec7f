#pragma once
// Who made the game.

#include "engine/ui/scroll.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// One long column: the cast with their roles, then the people of each craft, as the master data names them.
class CreditController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create();

  void OnClickClose() { Close({}); }

 private:
  void ShowCredits();

  Ref<Scroll> CreditScrollView_;
};

}  // namespace game
