#pragma once
// Lists of numbers in requests.

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace server {

// Parses "[1,3]" as written by the game: without spaces, "[]" if empty. Returns nothing for any other text.
std::optional<std::vector<uint64_t>> ReadNumbers(std::string_view text);

}  // namespace server
