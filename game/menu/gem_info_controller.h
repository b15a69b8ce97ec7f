#pragma once
// The player's gems.

#include "engine/draw/label.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// How many were bought, how many came as gifts, and their sum.
class GemInfoController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create();

  void OnClickClose() { Close({}); }

 private:
  Ref<Label> LabelGemNonFree_, LabelGemFree_, LabelGemSum_;
};

}  // namespace game
