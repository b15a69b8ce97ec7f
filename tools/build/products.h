#pragma once
// Everything that the build makes, area by area.

#include <filesystem>
#include <vector>

#include "tools/build/art.h"
#include "tools/build/workshop.h"

namespace tools {

struct Sources {
  explicit Sources(std::filesystem::path content) : content(content), art(content) {}
  std::filesystem::path content;  // the folder content/
  Art art;
};

// share/: what comes with the game. `sources` must live until the products are made.
std::vector<Product> BuiltIn(const Sources& sources);

}  // namespace tools
