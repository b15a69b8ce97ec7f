#pragma once
// Checks the pictures in layouts.

#include "tools/build/products.h"

namespace tools {

// Reports invalid XML and missing pictures. Everything else in a layout can only be checked by the game,
// which knows its classes.
void CheckLayouts(const Sources& sources, Mistakes& mistakes);

}  // namespace tools
