#pragma once
// In the game: getting the café ready for another machine.

#include "engine/draw/label.h"
#include "engine/ui/text_input.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

// Shows the transfer code and asks for a password to it. Holds the café's camera still.
class UITransferSettingController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create(std::string_view transfer_code);

  void OnSet();
  void OnClose() { Close({}); }

 private:
  Ref<Label> LabelCode_;
  Ref<TextInput> InputPass_;
};

// Code and password, to write down.
class UITransferSetDoneController : public UIDialogBase<UIDialogViewBase> {
 public:
  static void Describe(Description& d);
  static void Create(std::string_view pass, std::string_view code, std::function<void()> did_close);

  void OnClose() { Close(did_close_); }

 private:
  Ref<Label> LabelPass_, LabelCode_;
  std::function<void()> did_close_;
};

}  // namespace game
