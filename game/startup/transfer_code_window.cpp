/*
 * Two windows for taking an account to another machine. The first shows the code and sets a
 * password for it. Once the password is accepted, the second shows the pair for the player to
 * note.
 */
#include <string>

#include "engine/draw/label.h"
#include "engine/ui/text_input.h"
#include "game/api/account_api.h"
#include "game/startup/screens.h"
#include "game/startup/transfer_rules.h"
#include "game/uikit/windows/answers.h"

namespace game {

class TransferCodeWindow : public WindowFor<ShowTransferCode> {
 public:
  void Show(ShowTransferCode what) override { LabelCode_->SetText(what.code); }

  HANDLER(OnSet) { StartAlone(Set(InputPass_->value())); }

 private:
  Routine Set(std::string password) {
    if (const std::string mistake = CheckTransferPassword(password); !mistake.empty()) {
      // Leaves the window open, so the player can correct the password and try again.
      OkWindow::Open(mistake + "\n[FF5900]４文字以上８文字以下の半角英数字[-]").SetError();
      co_return;
    }
    if (!co_await BackupApi::Change(password)) co_return;  // the player was told why
    // The label is where this window keeps the code, so it is read back from there. This window
    // stays until the second one is closed.
    co_await Closed(Open(ShowTransferDone{LabelCode_->text(), password}));
    OnClose();
  }

  FIELDS(Ref<Label>, LabelCode_);
  FIELDS(Ref<TextInput>, InputPass_);
};
COMPONENT(TransferCodeWindow)

class TransferDoneWindow : public WindowFor<ShowTransferDone> {
 public:
  void Show(ShowTransferDone what) override {
    LabelPass_->SetText(what.password);
    LabelCode_->SetText(what.code);
  }

 private:
  FIELDS(Ref<Label>, LabelPass_, LabelCode_);
};
COMPONENT(TransferDoneWindow)

}  // namespace game
