#pragma once
// Escapes texts for web addresses and forms.

#include <string>
#include <string_view>

namespace base {

// Keeps letters, digits and "-._~"; escapes every other byte, as in "%E3".
std::string EscapeUrl(std::string_view text);
// The reverse. "+" becomes a space; a "%" without two digits stays as it is.
std::string UnescapeUrl(std::string_view text);

}  // namespace base
