#pragma once
// The question whether to refill the hearts for gems.

#include "game/uikit/dialogs/ui_dialog_yes_no.h"

namespace game {

// Shows what the player owns and what the refill costs.
class UIDialogYesNoStamina : public UIDialogYesNo {
 public:
  static void Describe(Description& d);
  static UIDialogYesNoStamina& Open(std::string_view text);

  // Gems owned and gems needed.
  UIDialogYesNoStamina& SetTextParam(int64_t player_gem_num, int demand);

  // The way to more gems. Nobody answers then.
  void OnGemAdd();

 private:
  Ref<Label> LabelPlayerGem_, LabelDemandGem_;
};

}  // namespace game
