#include "game/menu/ui_dialog_yes_no_stamina.h"

#include "game/purchase/purchase_base.h"

namespace game {

void UIDialog_YesNoStamina::Describe(Description& d) {
  UIDialogWithBox::Describe(d);  // it has the title and the buttons of its own layout
  d.Fields<&UIDialog_YesNoStamina::LblNo_, &UIDialog_YesNoStamina::LblCheckMessage_,
           &UIDialog_YesNoStamina::SpNo_, &UIDialog_YesNoStamina::playerGemNumLbj_,
           &UIDialog_YesNoStamina::demandGemNumLbj_>();
  d.Handlers<&UIDialog_YesNoStamina::OnClickYes, &UIDialog_YesNoStamina::OnClickNo,
             &UIDialog_YesNoStamina::OnJuwelAdd>();
}
COMPONENT(UIDialog_YesNoStamina)

UIDialog_YesNoStamina& UIDialog_YesNoStamina::Open(std::string_view text) {
  return OpenLayout<UIDialog_YesNoStamina>("Common/Dialog_YesNoStamina", text);
}

UIDialog_YesNoStamina& UIDialog_YesNoStamina::SetTextParam(int64_t playerGemNum, int demand) {
  playerGemNumLbj_->SetText(std::to_string(playerGemNum));
  demandGemNumLbj_->SetText(std::to_string(demand));
  return *this;
}

void UIDialog_YesNoStamina::OnJuwelAdd() {
  Close([] { PurchaseBase::CreateAsync(true); });
}

}  // namespace game
