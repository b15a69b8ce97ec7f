#include <string>

#include "engine/ui/text_input.h"
#include "game/api/account_api.h"
#include "game/net/analytics.h"
#include "game/startup/screens.h"
#include "game/startup/transfer_rules.h"
#include "game/uikit/windows/answers.h"
#include "state/player/player.h"
#include "state/story/tutorial_progress.h"

namespace game {

// Asks for the code and the password from the other machine.
class TransferWindow : public WindowFor<AskForTransfer> {
 public:
  void Show(AskForTransfer) override {}

  HANDLER(OnRun) { StartAlone(Transfer()); }
  // Not during the transfer: the player would stay logged in with the old account.
  void OnClose() override {
    if (!IsOccupied()) Answer(false);
  }

 private:
  Routine Transfer() {
    const std::string code = ToTransferCode(CodeInput_->value());
    if (!co_await IsReady(code) || !co_await BackupApi::DoBackup(code, PassInput_->value()))
      co_return;  // the player was told why
    Analytics::SendHandover();
    co_await Closed(OkWindow::Open("引き継ぎが完了しました。"));
    Answer(true);
  }

  // Whether the code and the password can be right, and the player agrees to lose the café on this machine,
  // if there is one.
  RoutineOf<bool> IsReady(std::string code) {
    std::string mistake = CheckTransferCode(code);
    if (mistake.empty()) mistake = CheckTransferPassword(PassInput_->value());
    if (!mistake.empty()) {
      co_await Closed(OkWindow::Open(mistake).SetError());
      co_return false;
    }
    if (state::ThePlayer().tutorial->AreFirstStepsLeft()) co_return true;
    co_return co_await SaysYes(
        YesNoWindow::Open("この端末のお店には、\nもうもどれなくなります。\n\nよろしいですか？"));
  }

  FIELDS(Ref<TextInput>, CodeInput_, PassInput_);
};
COMPONENT(TransferWindow)

}  // namespace game
