#include "game/uikit/dialogs/ui_dialog.h"

#include <fmt/format.h>

namespace game {

void UIDialogView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Optionals<&UIDialogView::lblText_>();
  d.Fields<&UIDialogView::DefaultColorCode_>();
}
COMPONENT(UIDialogView)

void UIDialogView::Init(std::string_view text) {
  if (lblText_ && !text.empty()) lblText_->SetText(fmt::format("[{}]{}[-]", DefaultColorCode_, text));
}

void UIDialog::Init(std::string_view text) {
  View_->Init(text);
  UIDialogBase::Init();
}

}  // namespace game
