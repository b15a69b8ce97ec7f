#pragma once
// Everything that can be wrong with the content but doesn't keep it from being built.

#include "tools/build/products.h"

namespace tools {

void CheckContent(const Sources& sources, Mistakes& mistakes);

}  // namespace tools
