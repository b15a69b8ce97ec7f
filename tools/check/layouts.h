#pragma once
// Pictures that layouts name.

#include "tools/build/products.h"

namespace tools {

// Unreadable XML and pictures that nobody has drawn. The rest of a layout only the game can judge, which
// knows its classes.
void CheckLayouts(const Sources& sources, Mistakes& mistakes);

}  // namespace tools
