#pragma once
// What a deck does for the kitchen.

#include "engine/draw/label.h"
#include "engine/ui/scroll.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class CafeClerkDeckController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create(const std::vector<std::string>& lines);

  void OnClickClose() { Close({}); }

 private:
  Ref<Label> Label_;
};

}  // namespace game
