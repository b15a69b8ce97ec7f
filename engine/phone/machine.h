#pragma once
// Information about this machine.

#include <string>

namespace engine {

// "Debian GNU/Linux 12 (bookworm)".
std::string SystemName();
// The manufacturer's name for it; "PC" if unknown.
std::string ModelName();

}  // namespace engine
