#pragma once
// Runs other programs.

#include <string>
#include <string_view>
#include <vector>

namespace tools {

// Runs a program with this standard input and returns its standard output. If it fails or doesn't exist,
// throws std::runtime_error with its error message. Any thread.
std::string Run(const std::vector<std::string>& command, std::string_view input = {});

}  // namespace tools
