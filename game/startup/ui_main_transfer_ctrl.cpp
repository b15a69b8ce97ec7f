/*
 * Asks for a code and a password and has the account moved with them. Control runs from OnRun
 * through the request to DidTransfer, with isRunning_ true in between to keep out a second request
 * and the closing of the window. Success and closing each have their own callback, handed over
 * when the window closes.
 */
#include "game/startup/ui_main_transfer_ctrl.h"

#include "engine/ui/layouts.h"
#include "game/api/account_api.h"
#include "game/net/analytics_controller.h"
#include "game/startup/transfer_rules.h"
#include "game/uikit/dialogs/ui_dialog_yes.h"

namespace game {

COMPONENT(UIMainTransferCtrl)

void UIMainTransferCtrl::Describe(Description& d) {
  UIDialogBase::Describe(d);
  d.Fields<&UIMainTransferCtrl::codeInput_, &UIMainTransferCtrl::passInput_>();
  d.Handlers<&UIMainTransferCtrl::OnRun, &UIMainTransferCtrl::OnClose>();
}

void UIMainTransferCtrl::Create(std::function<void()> transferSuccess, std::function<void()> didClose) {
  auto& window = *InstantiateAs<UIMainTransferCtrl>("Title/UI_TitleTransfer");
  window.transferSuccess_ = std::move(transferSuccess);
  window.didClose_ = std::move(didClose);
  window.Init();
  window.SetOverlay();
}

void UIMainTransferCtrl::OnRun() {
  // A second tap during a request does nothing.
  if (isRunning_) return;
  std::string mistake = CheckTransferCode(codeInput_->value());
  if (mistake.empty()) mistake = CheckTransferPassword(passInput_->value());
  if (!mistake.empty()) {
    // Returns before isRunning_ is set, so the window stays usable after a mistake.
    UIDialog_Yes::Open(mistake).SetError();
    return;
  }
  // Has to precede the request, whose answer sets it back to false.
  isRunning_ = true;
  BackupApi::DoBackup(codeInput_->value(), passInput_->value(), Bind(this, &UIMainTransferCtrl::DidTransfer));
}

void UIMainTransferCtrl::OnClose() {
  if (!isRunning_) Close(didClose_);
}

void UIMainTransferCtrl::DidTransfer(bool isOk, const std::string& message) {
  isRunning_ = false;
  if (!isOk) return;  // the player has read why
  UIDialog_Yes& dialog = UIDialog_Yes::Open(message);
  // Nothing is reported or closed until the player confirms. Then the message closes first and
  // this window after it, with the callback for success.
  dialog.OnYes = Guard(this, [this, &dialog] {
    AnalyticsController::SendHandover();
    dialog.Close([] {});
    Close(transferSuccess_);
  });
}

}  // namespace game
