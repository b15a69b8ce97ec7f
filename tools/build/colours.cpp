#include "tools/build/colours.h"

#include <rapidjson/document.h>

#include <stdexcept>

namespace tools {

Colours::Colours(std::string_view json) {
  rapidjson::Document document;
  document.Parse(json.data(), json.size());
  const auto object = [](const rapidjson::Value& value) {
    if (!value.IsObject()) throw std::runtime_error("colours.json: braces expected");
    return value.GetObject();
  };
  if (document.HasParseError() || !document.IsObject() || !document.HasMember("files")) {
    throw std::runtime_error("colours.json: no JSON, or no \"files\" in it");
  }
  for (const auto& file : object(document["files"])) {
    if (!file.value.IsObject() || !file.value.HasMember("replace")) continue;
    auto& colours = files_[file.name.GetString()];
    for (const auto& drawn : object(file.value["replace"])) {
      for (const auto& colour : drawn.value.GetArray())
        colours[drawn.name.GetString()].push_back(colour.GetString());
    }
  }
}

std::string Colours::Recolour(std::string svg, const std::string& file, size_t colour) const {
  const auto colours = files_.find(file);
  if (colours == files_.end()) return svg;
  // In one pass: what has been replaced must not be replaced again.
  for (size_t at = svg.find('#'); at != std::string::npos; at = svg.find('#', at + 1)) {
    const auto drawn = colours->second.find(std::string_view(svg).substr(at, 7));
    if (drawn != colours->second.end()) svg.replace(at, 7, drawn->second.at(colour));
  }
  return svg;
}

}  // namespace tools
