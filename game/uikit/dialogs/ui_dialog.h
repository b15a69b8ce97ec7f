#pragma once
// Dialogs that show one message.

#include "engine/draw/label.h"
#include "game/uikit/dialogs/ui_dialog_base.h"

namespace game {

class UIDialogView : public UIDialogViewBase {
 public:
  static void Describe(Description& d);

  // Shows the message in the window's own colour. An empty one keeps the layout's text.
  void Init(std::string_view text);

 private:
  Ref<Label> LabelText_;
  std::string DefaultColourCode_ = "000000";
};

// Base of the standard dialogs.
class UIDialog : public UIDialogBase<UIDialogView> {
 public:
  // Pops the window in with this message.
  virtual void Init(std::string_view text);

 protected:
  using UIDialogBase::Init;
};

}  // namespace game
