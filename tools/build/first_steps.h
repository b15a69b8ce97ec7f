#pragma once
// The contents of a new player's first download (content/tables/first_steps.txt).

#include <filesystem>
#include <string>
#include <vector>

namespace tools {

class FirstSteps {
 public:
  explicit FirstSteps(const std::filesystem::path& content);
  // `kind` is the kind of a bundle, or "cue_sound".
  bool Need(const std::string& kind, const std::string& name) const;

 private:
  std::vector<std::string> patterns_;
};

}  // namespace tools
