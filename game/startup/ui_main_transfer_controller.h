#pragma once
// On the title: taking over a café from another machine.

#include "engine/ui/text_input.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Asks for the code and the password from there.
class UIMainTransferController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  // One of the two runs when the window has gone. After the first, this machine's account has the other café.
  static void Create(std::function<void()> transfer_success, std::function<void()> did_close);

  void OnRun();
  // Not while the café moves: whoever left then would stay logged in as the old player.
  void OnClose();

 private:
  void DidTransfer(bool is_ok, const std::string& message);

  Ref<TextInput> CodeInput_, PassInput_;
  std::function<void()> transfer_success_, did_close_;
  bool is_running_ = false;
};

}  // namespace game
