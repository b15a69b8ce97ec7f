#pragma once
// The question whether to refill the hearts for jewels.

#include "game/uikit/dialogs/ui_dialog_yes_no.h"

namespace game {

// Shows what the player owns and what the refill costs.
class UIDialog_YesNoStamina : public UIDialog_YesNo {
 public:
  static void Describe(Description& d);
  static UIDialog_YesNoStamina& Open(std::string_view text);

  // Jewels owned and jewels needed.
  UIDialog_YesNoStamina& SetTextParam(int64_t playerGemNum, int demand);

  // The way to more jewels. Nobody answers then.
  void OnJuwelAdd();

 private:
  Ref<Label> playerGemNumLbj_, demandGemNumLbj_;
};

}  // namespace game
