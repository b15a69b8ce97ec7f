/*
 * Shows a yes/no question with two numbers, the jewels owned and the jewels needed. Open creates
 * the layout, and each setter returns the dialog, so that calls can be chained after it. Yes and
 * no only run the owner's handler and leave the dialog open; the way to more jewels closes it and
 * calls neither.
 */
#include "game/uikit/ui_dialog_yes_no_stamina.h"

#include "game/purchase/purchase_base.h"

namespace game {

void UIDialog_YesNoStamina::Describe(Description& d) {
  UIDialogWithBox::Describe(d);
  // Lists only the fields that this class declares: LblYes_, SpYes_ and ObjCheckBoxBase_ are
  // inherited.
  d.Fields<&UIDialog_YesNoStamina::LblNo_, &UIDialog_YesNoStamina::LblCheckMessage_,
           &UIDialog_YesNoStamina::playerGemNumLbj_, &UIDialog_YesNoStamina::demandGemNumLbj_,
           &UIDialog_YesNoStamina::SpNo_>();
  d.Handlers<&UIDialog_YesNoStamina::OnClickYes, &UIDialog_YesNoStamina::OnClickNo,
             &UIDialog_YesNoStamina::OnJuwelAdd>();
}
COMPONENT(UIDialog_YesNoStamina)

UIDialog_YesNoStamina& UIDialog_YesNoStamina::Open(std::string_view text) {
  UIDialog_YesNoStamina& dialog = OpenLayout<UIDialog_YesNoStamina>("Common/Dialog_YesNoStamina", text);
  return dialog;
}

UIDialog_YesNoStamina& UIDialog_YesNoStamina::SetCheckBox(bool on) {
  ObjCheckBoxBase_->SetActive(on);
  return *this;
}

UIDialog_YesNoStamina& UIDialog_YesNoStamina::SetCheckMessage(std::string_view text) {
  LblCheckMessage_->SetText(text);
  return *this;
}

UIDialog_YesNoStamina& UIDialog_YesNoStamina::SetTextYesNo(std::string_view yesText,
                                                           std::string_view noText) {
  SetButtonText(*LblYes_, *SpYes_, yesText);
  SetButtonText(*LblNo_, *SpNo_, noText);
  return *this;
}

UIDialog_YesNoStamina& UIDialog_YesNoStamina::SetTextParam(int64_t playerGemNum, int demand) {
  // Both numbers are written as plain digits, 12000 as "12000". They aren't compared here.
  playerGemNumLbj_->SetText(std::to_string(playerGemNum));
  demandGemNumLbj_->SetText(std::to_string(demand));
  return *this;
}

void UIDialog_YesNoStamina::OnClickYes() {
  // Runs a copy: the handler may assign OnYes anew or end the dialog, which would destroy the
  // function while it runs. Without a handler the click does nothing.
  if (const std::function<void()> handler = OnYes) handler();
}

void UIDialog_YesNoStamina::OnClickNo() {
  if (const std::function<void()> handler = OnNo) handler();
}

void UIDialog_YesNoStamina::OnJuwelAdd() {
  // The lambda captures nothing, so it doesn't need the dialog to exist when it runs.
  Close([] { PurchaseBase::CreateAsync(true); });
}

}  // namespace game
