#pragma once
// Reads JSON files of the content.

#include <string>
#include <string_view>

#include "base/rapid_json.h"

namespace tools {

// Throws a Mistake with the file and the line of the first error.
rapidjson::Document ReadJson(std::string_view text, const std::string& file);

}  // namespace tools
