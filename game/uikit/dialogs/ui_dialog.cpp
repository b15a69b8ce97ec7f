#include "game/uikit/dialogs/ui_dialog.h"

#include <fmt/format.h>

namespace game {

void UIDialogView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Optionals<&UIDialogView::LabelText_>();
  d.Fields<&UIDialogView::DefaultColourCode_>();
}
COMPONENT(UIDialogView)

void UIDialogView::Init(std::string_view text) {
  if (LabelText_ && !text.empty()) LabelText_->SetText(fmt::format("[{}]{}[-]", DefaultColourCode_, text));
}

void UIDialog::Init(std::string_view text) {
  View_->Init(text);
  UIDialogBase::Init();
}

}  // namespace game
