/*
 * Takes a transfer code and ends with the player holding a code and a password.
 * UITransferSettingCtrl checks the input and sends it to BackupApi; only a successful reply
 * creates UITransferSetDone, which repeats both values and carries a callback that closes the
 * first window too.
 */
#include "game/startup/ui_transfer_setting_ctrl.h"

#include "engine/ui/layouts.h"
#include "game/api/account_api.h"
#include "game/startup/transfer_rules.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

// --- the password ---

COMPONENT(UITransferSettingCtrl)

void UITransferSettingCtrl::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UITransferSettingCtrl::LabelCode_, &UITransferSettingCtrl::InputPass_>();
  d.Handlers<&UITransferSettingCtrl::OnSet, &UITransferSettingCtrl::OnClose>();
}

void UITransferSettingCtrl::Create(std::string_view transferCode) {
  auto& window = *InstantiateAs<UITransferSettingCtrl>("Prefabs/MainMenu/UI_TransferSetting");
  window.LabelCode_->SetText(transferCode);
  window.Init();
  window.SetOverlay();
}

void UITransferSettingCtrl::OnSet() {
  const std::string password = InputPass_->value();
  if (const std::string mistake = CheckTransferPassword(password); !mistake.empty()) {
    // The limits of four to eight characters are written out in this text, so a change to
    // CheckTransferPassword has to be repeated here.
    UIDialog_Yes::Open(mistake + "\n[FF5900]４文字以上８文字以下の半角英数字[-]").SetError();
    return;
  }
  // The reply comes after OnSet has returned, so the lambda copies the password. A failed reply
  // leaves this window open for another try.
  BackupApi::Change(password, Guard(this, [this, password](bool isOk, const std::string&) {
                      if (!isOk) return;  // the player has read why
                      UITransferSetDone::Create(password, LabelCode_->text(),
                                                Bind(this, &UITransferSettingCtrl::OnClose));
                    }));
}

// --- what to write down ---

COMPONENT(UITransferSetDone)

void UITransferSetDone::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UITransferSetDone::LabelPass_, &UITransferSetDone::LabelCode_>();
  d.Handlers<&UITransferSetDone::OnClose>();
}

void UITransferSetDone::Create(std::string_view pass, std::string_view code, std::function<void()> didClose) {
  auto& window = *InstantiateAs<UITransferSetDone>("Prefabs/MainMenu/UI_TransferSetDone");
  window.LabelPass_->SetText(pass);
  window.LabelCode_->SetText(code);
  window.didClose_ = std::move(didClose);
  window.Init();
  window.SetOverlay();
}

}  // namespace game
