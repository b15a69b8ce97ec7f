#pragma once
// Checks the content for mistakes that don't prevent a build.

#include "tools/build/products.h"

namespace tools {

void CheckContent(const Sources& sources, Mistakes& mistakes);

}  // namespace tools
