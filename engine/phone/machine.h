#pragma once
// What this machine calls itself.

#include <string>

namespace engine {

// "Debian GNU/Linux 12 (bookworm)".
std::string SystemName();
// As its maker calls it; "PC" if he doesn't say.
std::string ModelName();

}  // namespace engine
