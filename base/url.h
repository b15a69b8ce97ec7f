#pragma once
// Texts inside web addresses and forms.

#include <string>
#include <string_view>

namespace base {

// Letters, digits and "-._~" stay; every other byte becomes "%E3".
std::string EscapeUrl(std::string_view text);
// The way back; "+" is a space. A "%" without two digits stays as it is.
std::string UnescapeUrl(std::string_view text);

}  // namespace base
