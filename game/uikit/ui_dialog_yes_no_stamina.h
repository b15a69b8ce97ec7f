#pragma once
// The question whether to refill the hearts for jewels.

#include "game/uikit/ui_dialog_with_box.h"

namespace game {

// Shows what the player owns and what the refill costs. It never closes itself.
class UIDialog_YesNoStamina : public UIDialogWithBox {
 public:
  static void Describe(Description& d);
  static UIDialog_YesNoStamina& Open(std::string_view text);

  UIDialog_YesNoStamina& SetCheckBox(bool on);
  UIDialog_YesNoStamina& SetCheckMessage(std::string_view text);
  UIDialog_YesNoStamina& SetTextYesNo(std::string_view yesText, std::string_view noText);
  // Jewels owned and jewels needed.
  UIDialog_YesNoStamina& SetTextParam(int64_t playerGemNum, int demand);

  std::function<void()> OnYes, OnNo;

  void OnClickYes();
  void OnClickNo();
  // The way to more jewels. Nobody answers then.
  void OnJuwelAdd();

 private:
  Ref<Label> LblNo_, LblCheckMessage_, playerGemNumLbj_, demandGemNumLbj_;
  Ref<Sprite> SpNo_;
};

}  // namespace game
