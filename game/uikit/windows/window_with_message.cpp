/*
 * Writes a message into a window's label, wrapped in a colour code, and shrinks the font where
 * that saves lines. The text is set before WindowBase::Init runs.
 */
#include "game/uikit/windows/window_with_message.h"

#include <fmt/format.h>

#include <algorithm>

namespace game {
namespace {

// Makes the letters up to a sixth smaller if that avoids additional line breaks.
void KeepLines(Label& label) {
  const float usual = label.font();
  const auto written = std::ranges::count(label.text(), '\n') + 1;
  // A font of 30 is tried at 30, 29.5 and so on down to 25. If the text still breaks more often
  // than written, 30 comes back.
  for (float font = usual; font >= usual * 5 / 6; font -= 0.5f) {
    label.SetFont(font);
    if (std::ssize(label.Block().lines) <= written) return;
  }
  label.SetFont(usual);
}

}  // namespace

void MessagePanel::Describe(Description& d) {
  WindowPanel::Describe(d);
  d.Optionals<&MessagePanel::LabelText_>();
  d.Fields<&MessagePanel::DefaultColourCode_>();
}
COMPONENT(MessagePanel)

void MessagePanel::Init(std::string_view text) {
  if (!LabelText_ || text.empty()) return;
  LabelText_->SetText(fmt::format("[{}]{}[-]", DefaultColourCode_, text));
  KeepLines(*LabelText_);
}

void WindowWithMessage::Init(std::string_view text) {
  View_->Init(text);
  WindowBase::Init();
}

}  // namespace game
