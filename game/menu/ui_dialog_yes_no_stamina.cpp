/*
 * Asks a yes-or-no question in a layout of its own that also shows two gem amounts and leads to
 * the gem shop. Open returns the dialog and SetTextParam returns it again, so both can be chained
 * in one expression.
 */
#include "game/menu/ui_dialog_yes_no_stamina.h"

#include "game/purchase/screens.h"

namespace game {

void UIDialogYesNoStamina::Describe(Description& d) {
  UIDialogWithBox::Describe(d);  // it has the title and the buttons of its own layout
  d.Fields<&UIDialogYesNoStamina::LabelNo_, &UIDialogYesNoStamina::LabelCheckMessage_,
           &UIDialogYesNoStamina::SpriteNo_, &UIDialogYesNoStamina::LabelPlayerGem_,
           &UIDialogYesNoStamina::LabelDemandGem_>();
  d.Handlers<&UIDialogYesNoStamina::OnClickYes, &UIDialogYesNoStamina::OnClickNo,
             &UIDialogYesNoStamina::OnGemAdd>();
}
COMPONENT(UIDialogYesNoStamina)

UIDialogYesNoStamina& UIDialogYesNoStamina::Open(std::string_view text) {
  return OpenLayout<UIDialogYesNoStamina>("menu/DialogYesNoStamina", text);
}

UIDialogYesNoStamina& UIDialogYesNoStamina::SetTextParam(int64_t player_gem_num, int demand) {
  LabelPlayerGem_->SetText(std::to_string(player_gem_num));
  LabelDemandGem_->SetText(std::to_string(demand));
  return *this;
}

void UIDialogYesNoStamina::OnGemAdd() {
  // The shop is opened by the function handed to Close, not before closing. The game:: is needed
  // because this class's own Open hides the free function.
  Close([] { game::Open(ShowGemShop{.gems_rain = true}); });
}

}  // namespace game
