#pragma once
// Parses the scripts of stories, which have one command on each line.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace wire::rules {

// chara.create(left, 100, ミナ, 笑)   // comments begin like this
struct ScriptCommand {
  int line = 0;                        // in the file, from 1
  std::string name;                    // "chara.create"
  std::string text;                    // everything inside the brackets
  std::vector<std::string> arguments;  // the same, split at its commas
};

// Returns the commands of a script. `say` is called for lines that are probably mistakes.
std::vector<ScriptCommand> ReadScript(std::string_view text,
                                      const std::function<void(int line, std::string mistake)>& say = {});

}  // namespace wire::rules
