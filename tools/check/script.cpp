#include "tools/check/script.h"

#include "base/text.h"

namespace tools {

Script::Script(std::string name, std::string_view text, Say say)
    : name_(std::move(name)), say_(std::move(say)) {
  int number = 0;
  for (std::string_view line : base::Split(text, '\n')) {
    ++number;
    const std::string whole =
        base::Replace(base::Replace(std::string(line.substr(0, line.find("//"))), "\t", ""), "\r", "");
    if (base::Letters(whole).size() >= 2) {
      commands_.push_back(Read(number, whole));
    } else if (!base::Trim(whole).empty()) {
      say_(number, "a line of one letter is not read");
    }
  }
}

Command Script::Read(int line, std::string_view text) const {
  const size_t first = text.find('('), last = text.rfind(')');
  Command command{line, std::string(base::Trim(text)), {}, {}};
  if (first == std::string_view::npos && last == std::string_view::npos) return command;
  if (first == std::string_view::npos || last == std::string_view::npos || last < first) {
    say_(line, "a bracket has no partner");
    return command;
  }
  int depth = 0;
  size_t end = first;
  for (; end < text.size(); ++end) {
    depth += text[end] == '(' ? 1 : text[end] == ')' ? -1 : 0;
    if (depth == 0) break;
  }
  if (depth) {
    say_(line, "a bracket is never closed");
    end = last;
  }
  if (!base::Trim(text.substr(end + 1)).empty()) say_(line, "what follows the closing bracket is not read");
  command.name = base::Trim(text.substr(0, first));
  command.text = base::Trim(text.substr(first + 1, end - first - 1));
  if (command.text.empty()) return command;
  for (const std::string_view argument : base::Split(command.text, ','))
    command.arguments.emplace_back(base::Trim(argument));
  return command;
}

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
    width += letter < 0x80 || (letter >= 0xFF61 && letter <= 0xFFDC) ? 0.5f : 1;
  }
  return width;
}

}  // namespace tools
