/*
 * Parses JSON and turns a syntax error into a Mistake with its line.
 */
#include "tools/build/json.h"

#include <algorithm>

#include "tools/build/mistakes.h"

namespace tools {

rapidjson::Document ReadJson(std::string_view text, const std::string& file) {
  rapidjson::Document document;
  document.Parse((std::string(text) + std::string(16, '\0')).c_str());  // see base/rapid_json.h
  if (document.HasParseError()) {
    const std::string_view before = text.substr(0, document.GetErrorOffset());
    throw Mistake(file, static_cast<int>(std::ranges::count(before, '\n')) + 1,
                  rapidjson::GetParseError_En(document.GetParseError()));
  }
  return document;
}

}  // namespace tools
