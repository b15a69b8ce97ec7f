#pragma once
// What stands between { and } in a part.

#include <map>
#include <string>
#include <string_view>

namespace engine {

using Parameters = std::map<std::string, std::string, std::less<>>;

// The value of "text" or "-width/2+26": a parameter as it is, or a sum of products; numbers in braces stay as
// they are, for the code to fill. A mistake goes into `mistake`, and then the result is "" or "0".
std::string Calculate(std::string_view formula, const Parameters& given, std::string& mistake);

}  // namespace engine
