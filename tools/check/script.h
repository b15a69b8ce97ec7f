#pragma once
// The script of a story, prepared for checking.

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <utility>
#include <vector>

#include "wire/rules/script.h"

namespace tools {

using Command = wire::rules::ScriptCommand;

class Script {
 public:
  using Report = std::function<void(int line, std::string mistake)>;

  // `name` is the file's path relative to scripts/, without its ending: "Lv/3".
  Script(std::string name, std::string_view text, Report report);

  const std::string& name() const { return name_; }
  const std::vector<Command>& commands() const { return commands_; }
  void Wrong(const Command& command, std::string mistake) const { report_(command.line, std::move(mistake)); }

  bool IsTutorial() const { return name_.starts_with("Tutorial/"); }
  // True for the first steps, which run before most files are downloaded.
  bool IsFirst() const { return name_.starts_with("Tutorial/First/"); }
  bool IsSample() const { return name_.starts_with("_Sample/"); }

  // The index of a label's command, searched from `start` on.
  std::optional<size_t> FindLabel(std::string_view label, size_t start = 0) const;

 private:
  std::string name_;
  Report report_;
  std::vector<Command> commands_;
};

// The width of a text in the game, in full-width letters.
float WidthOf(std::string_view text);

}  // namespace tools
