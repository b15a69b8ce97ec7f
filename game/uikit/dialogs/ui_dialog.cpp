#include "game/uikit/dialogs/ui_dialog.h"

#include <fmt/format.h>

#include <algorithm>

namespace game {
namespace {

// Letters up to a sixth smaller, if the lines then end where they were written to end.
void KeepLines(Label& label) {
  const float usual = label.font();
  const auto written = std::ranges::count(label.text(), '\n') + 1;
  for (float font = usual; font >= usual * 5 / 6; font -= 0.5f) {
    label.SetFont(font);
    if (std::ssize(label.Block().lines) <= written) return;
  }
  label.SetFont(usual);
}

}  // namespace

void UIDialogView::Describe(Description& d) {
  UIDialogViewBase::Describe(d);
  d.Optionals<&UIDialogView::LabelText_>();
  d.Fields<&UIDialogView::DefaultColourCode_>();
}
COMPONENT(UIDialogView)

void UIDialogView::Init(std::string_view text) {
  if (!LabelText_ || text.empty()) return;
  LabelText_->SetText(fmt::format("[{}]{}[-]", DefaultColourCode_, text));
  KeepLines(*LabelText_);
}

void UIDialog::Init(std::string_view text) {
  View_->Init(text);
  UIDialogBase::Init();
}

}  // namespace game
