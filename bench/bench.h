#pragma once
// The measurements of brammelden-bench. Each has its own file and registers itself:
//
//   static const bench::Entry reply("reply", "reads a large reply", [](bench::Arguments) { …; return 0; });

#include <span>
#include <string_view>
#include <vector>

namespace bench {

// The arguments after the measurement's name. The result is the program's exit status.
using Arguments = std::span<const char* const>;

struct Entry {
  Entry(std::string_view name, std::string_view help, int (*run)(Arguments))
      : name(name), help(help), run(run) {
    All().push_back(this);
  }
  static std::vector<const Entry*>& All() {
    static std::vector<const Entry*> all;
    return all;
  }

  std::string_view name, help;
  int (*run)(Arguments);
};

}  // namespace bench
