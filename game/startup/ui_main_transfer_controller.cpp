/*
 * A window that takes a code and a password and moves the account over. OnRun checks the input and
 * sends it, DidTransfer receives the answer, and is_running_ blocks both a second run and closing
 * in between. The two callbacks from Create are kept until the window closes, and each way of
 * closing passes on one of them.
 */
#include "game/startup/ui_main_transfer_controller.h"

#include "engine/ui/layouts.h"
#include "game/api/account_api.h"
#include "game/net/analytics_controller.h"
#include "game/startup/transfer_rules.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

COMPONENT(UIMainTransferController)

void UIMainTransferController::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIMainTransferController::CodeInput_, &UIMainTransferController::PassInput_>();
  d.Handlers<&UIMainTransferController::OnRun, &UIMainTransferController::OnClose>();
}

void UIMainTransferController::Create(std::function<void()> transfer_success,
                                      std::function<void()> did_close) {
  auto& window = *InstantiateAs<UIMainTransferController>("startup/MainTransfer");
  window.transfer_success_ = std::move(transfer_success);
  window.did_close_ = std::move(did_close);
  window.Init();
  window.SetOverlay();
}

void UIMainTransferController::OnRun() {
  if (is_running_) return;
  std::string mistake = CheckTransferCode(CodeInput_->value());
  // The password is checked only if the code passes, so the player reads one mistake at a time.
  if (mistake.empty()) mistake = CheckTransferPassword(PassInput_->value());
  if (!mistake.empty()) {
    UIDialogYes::Open(mistake).SetError();
    return;
  }
  // Set before the call, because DidTransfer clears it: the other way round, an answer during the
  // call would leave the window blocked.
  is_running_ = true;
  BackupApi::DoBackup(CodeInput_->value(), PassInput_->value(),
                      Bind(this, &UIMainTransferController::DidTransfer));
}

void UIMainTransferController::OnClose() {
  if (!is_running_) Close(did_close_);
}

void UIMainTransferController::DidTransfer(bool is_ok, const std::string& message) {
  // Cleared for failures too, so that the player can try again or leave.
  is_running_ = false;
  if (!is_ok) return;  // the player has read why
  UIDialogYes& dialog = UIDialogYes::Open(message);
  // The window stays until the player confirms the message; only then does transfer_success_ go
  // along with Close.
  dialog.on_yes = Guard(this, [this, &dialog] {
    AnalyticsController::SendHandover();
    dialog.Close([] {});
    Close(transfer_success_);
  });
}

}  // namespace game
