#pragma once
// Checks the scripts of stories and first steps by the rules of the game (content/scripts/README.md).

#include "tools/build/products.h"

namespace tools {

void CheckStories(const Sources& sources, Mistakes& mistakes);

}  // namespace tools
