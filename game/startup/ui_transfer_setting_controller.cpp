/*
 * Lets the player put a password to a transfer code, in two windows. The first checks the password
 * locally, sends it, and on success opens the second with password and code to copy down. Closing
 * the second also closes the first, which stays open until then.
 */
#include "game/startup/ui_transfer_setting_controller.h"

#include "engine/ui/layouts.h"
#include "game/api/account_api.h"
#include "game/startup/transfer_rules.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

// --- the password ---

COMPONENT(UITransferSettingController)

void UITransferSettingController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UITransferSettingController::LabelCode_, &UITransferSettingController::InputPass_>();
  d.Handlers<&UITransferSettingController::OnSet, &UITransferSettingController::OnClose>();
}

void UITransferSettingController::Create(std::string_view transfer_code) {
  auto& window = *InstantiateAs<UITransferSettingController>("startup/TransferSetting");
  window.LabelCode_->SetText(transfer_code);
  window.Init();
  window.SetOverlay();
}

void UITransferSettingController::OnSet() {
  const std::string password = InputPass_->value();
  // An empty string from the check means that the password passes. Otherwise nothing is sent and
  // this window stays, so the player can correct the input.
  if (const std::string mistake = CheckTransferPassword(password); !mistake.empty()) {
    UIDialogYes::Open(mistake + "\n[FF5900]４文字以上８文字以下の半角英数字[-]").SetError();
    return;
  }
  // The callback holds its own copy of the password because OnSet has returned by the time the
  // reply comes. The code is read back from the label, its only store in this class.
  BackupApi::Change(password, Guard(this, [this, password](bool is_ok, const std::string&) {
                      if (!is_ok) return;  // the player has read why
                      UITransferSetDoneController::Create(password, LabelCode_->text(),
                                                          Bind(this, &UITransferSettingController::OnClose));
                    }));
}

// --- what to write down ---

COMPONENT(UITransferSetDoneController)

void UITransferSetDoneController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UITransferSetDoneController::LabelPass_, &UITransferSetDoneController::LabelCode_>();
  d.Handlers<&UITransferSetDoneController::OnClose>();
}

void UITransferSetDoneController::Create(std::string_view pass, std::string_view code,
                                         std::function<void()> did_close) {
  auto& window = *InstantiateAs<UITransferSetDoneController>("startup/TransferSetDone");
  window.LabelPass_->SetText(pass);
  window.LabelCode_->SetText(code);
  window.did_close_ = std::move(did_close);
  window.Init();
  window.SetOverlay();
}

}  // namespace game
