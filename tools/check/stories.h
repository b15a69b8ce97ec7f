#pragma once
// The scripts of stories and first steps, read the way the game reads them (content/scripts/README.md).

#include "tools/build/products.h"

namespace tools {

void CheckStories(const Sources& sources, Mistakes& mistakes);

}  // namespace tools
