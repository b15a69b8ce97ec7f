/*
 * Decides whether a bundle belongs to the first download by matching its kind and name, joined by
 * a space, with shell patterns. Without the file there are no patterns, and nothing matches.
 */
#include "tools/build/first_steps.h"

#include <fnmatch.h>

#include <algorithm>
#include <string_view>

#include "base/files.h"
#include "base/text.h"

namespace tools {

FirstSteps::FirstSteps(const std::filesystem::path& content) {
  const std::string text = base::ReadFile(content / "tables/first_steps.txt").value_or("");
  for (const std::string_view line : base::Split(text, '\n')) {
    if (!line.empty() && line[0] != '#') patterns_.emplace_back(line);
  }
}

bool FirstSteps::Need(const std::string& kind, const std::string& name) const {
  return std::ranges::any_of(patterns_, [what = kind + " " + name](const std::string& pattern) {
    // Without flags, * also matches a slash.
    return fnmatch(pattern.c_str(), what.c_str(), 0) == 0;
  });
}

}  // namespace tools
