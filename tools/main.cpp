/*
 * Finds the command named by the first argument, hands it the remaining ones and returns its
 * result as the exit status. Without a match it prints the list of commands from the same table.
 */
#include <fmt/format.h>

#include <cstdio>
#include <exception>
#include <string_view>

#include "tools/commands.h"

namespace {

struct Command {
  std::string_view name;
  int (*run)(tools::Arguments);
  std::string_view help;
};

constexpr Command kCommands[] = {
    {"build", tools::Build,
     "build [--from content] --out DIR   builds everything that the game ships and downloads"},
    {"check", tools::Check, "check [content]                    reports all mistakes in the content"},
    {"sheets", tools::Sheets,
     "sheets BUILT FOLDER                draws contact sheets of all built pictures"},
    {"sound", tools::Sound, "sound CUE FILE.ogg [content]       makes one sound, to listen to it"},
    {"schema", tools::Schema,
     "schema                             lists all records that game and server exchange"},
};

}  // namespace

int main(int argc, char** argv) {
  // Starting the program without arguments counts as asking for help.
  const std::string_view wanted = argc > 1 ? argv[1] : "--help";
  for (const Command& command : kCommands) {
    if (command.name != wanted) continue;
    try {
      // No command is called --help, so argv[1] exists here. For "check content" argc is 3, and
      // one argument is passed on.
      return command.run({argv + 2, static_cast<size_t>(argc - 2)});
    } catch (const std::exception& error) {
      fmt::print(stderr, "{}\n", error.what());
      return 1;
    }
  }
  // Help that was asked for goes to stdout with status 0, an unknown command to stderr with 2.
  const bool asked = wanted == "--help";
  fmt::print(asked ? stdout : stderr, "brammelden-content makes the game's pictures, sounds and tables.\n\n");
  for (const Command& command : kCommands) fmt::print(asked ? stdout : stderr, "  {}\n", command.help);
  return asked ? 0 : 2;
}
