#pragma once
// Evaluates expressions in braces in parts of layouts.

#include <map>
#include <string>
#include <string_view>

namespace engine {

using Parameters = std::map<std::string, std::string, std::less<>>;

// Evaluates "text" or "-width/2+26": a parameter's value, or an arithmetic expression. Numbers in braces stay
// as they are; the code fills them in. On an error, sets `mistake` and returns "" or "0".
std::string Calculate(std::string_view formula, const Parameters& given, std::string& mistake);

}  // namespace engine
