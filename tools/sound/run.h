#pragma once
// Other programs that the builder works with.

#include <string>
#include <string_view>
#include <vector>

namespace tools {

// Runs a program with this standard input and gives its standard output. Throws std::runtime_error with what
// it complains of when it fails or isn't there. Any thread.
std::string Run(const std::vector<std::string>& command, std::string_view input = {});

}  // namespace tools
