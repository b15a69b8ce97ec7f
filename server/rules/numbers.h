#pragma once

#include <cstdint>
#include <optional>
#include <string_view>
#include <vector>

namespace server {

// "[1,3]" as the game writes it: no spaces, "[]" for none. Nothing if the text is anything else.
std::optional<std::vector<uint64_t>> ReadNumbers(std::string_view text);

}  // namespace server
