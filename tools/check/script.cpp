/*
 * Reads a story's script into commands, finds labels among them and measures texts.
 */
#include "tools/check/script.h"

#include "base/text.h"

namespace tools {

// ReadScript already uses report_, so report_ must stay declared before commands_ in the class.
Script::Script(std::string name, std::string_view text, Report report)
    : name_(std::move(name)), report_(std::move(report)), commands_(wire::rules::ReadScript(text, report_)) {}

std::optional<size_t> Script::FindLabel(std::string_view label, size_t start) const {
  for (size_t i = start; i < commands_.size(); ++i) {
    const Command& command = commands_[i];
    if (command.name == "label" && !command.arguments.empty() && command.arguments[0] == label) return i;
  }
  return std::nullopt;
}

float WidthOf(std::string_view text) {
  float width = 0;
  while (!text.empty()) {
    const char32_t letter = base::TakeLetter(text);
    // ASCII and the range of half-width forms count half, so "Aあ" is 1.5 wide.
    width += letter < 0x80 || (letter >= 0xFF61 && letter <= 0xFFDC) ? 0.5f : 1;
  }
  return width;
}

}  // namespace tools
