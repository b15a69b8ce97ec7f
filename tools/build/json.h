#pragma once
// JSON files of the content.

#include <string>
#include <string_view>

#include "base/rapid_json.h"

namespace tools {

// Throws a Mistake in that file, at the line where it stops being JSON.
rapidjson::Document ReadJson(std::string_view text, const std::string& file);

}  // namespace tools
