/*
 * Splits a script into lines, strips comments and line ends, and reads each remaining line as a
 * name with arguments in brackets. Mistakes are reported through the callback if there is one, and
 * never stop the reading.
 */
#include "wire/rules/script.h"

#include "base/text.h"

namespace wire::rules {
namespace {

using Say = std::function<void(int line, std::string mistake)>;

ScriptCommand ReadCommand(int line, std::string_view text, const Say& say) {
  const size_t first = text.find('('), last = text.rfind(')');
  ScriptCommand command{line, std::string(base::Trim(text)), {}, {}};
  // A command without brackets is only a name, which is already set.
  if (first == std::string_view::npos && last == std::string_view::npos) return command;
  if (first == std::string_view::npos || last == std::string_view::npos || last < first) {
    if (say) say(line, "a bracket has no partner");
    return command;
  }
  // Finds the partner of the first bracket, so that inner pairs stay in the text.
  int depth = 0;
  size_t end = first;
  for (; end < text.size(); ++end) {
    depth += text[end] == '(' ? 1 : text[end] == ')' ? -1 : 0;
    if (depth == 0) break;
  }
  if (depth) {
    if (say) say(line, "a bracket is never closed");
    // Falls back to the last closing bracket: a((b) gets the text (b.
    end = last;
  }
  if (say && !base::Trim(text.substr(end + 1)).empty())
    say(line, "what follows the closing bracket is not read");
  command.name = base::Trim(text.substr(0, first));
  command.text = base::Trim(text.substr(first + 1, end - first - 1));
  // Empty brackets leave the list of arguments empty.
  if (command.text.empty()) return command;
  for (const std::string_view argument : base::Split(command.text, ','))
    command.arguments.emplace_back(base::Trim(argument));
  return command;
}

}  // namespace

std::vector<ScriptCommand> ReadScript(std::string_view text, const Say& say) {
  std::vector<ScriptCommand> commands;
  int number = 0;
  for (std::string_view line : base::Split(text, '\n')) {
    // Skipped lines count too, so that numbers match the file.
    ++number;
    // Without a comment, find returns npos and the whole line is kept.
    line = line.substr(0, line.find("//"));
    std::string whole = base::Replace(base::Replace(std::string(line), "\t", ""), "\r", "");
    if (whole.ends_with("_x000D_")) whole.resize(whole.size() - 7);  // spreadsheets write line ends like this
    if (base::Letters(whole).size() >= 2) {
      commands.push_back(ReadCommand(number, whole, say));
    } else if (say && !base::Trim(whole).empty()) {
      say(number, "a line of one letter is not read");
    }
  }
  return commands;
}

}  // namespace wire::rules
