#pragma once
// Stories as they are written: one command a line.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

namespace wire::rules {

// chara.create(left, 100, ミナ, 笑)   // comments begin like this
struct ScriptCommand {
  int line = 0;                        // in the file, from 1
  std::string name;                    // "chara.create"
  std::string text;                    // everything between the brackets
  std::vector<std::string> arguments;  // the same, cut at its commas
};

// The commands of a script. `say` hears of lines that aren't read as somebody may have meant them.
std::vector<ScriptCommand> ReadScript(std::string_view text,
                                      const std::function<void(int line, std::string mistake)>& say = {});

}  // namespace wire::rules
