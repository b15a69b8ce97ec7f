/*
 * Reads the palette and swaps colours in the text of a drawing. The constructor checks the whole
 * structure and fills the map; Recolour only reads it.
 */
#include "tools/build/colours.h"

#include <fmt/format.h>

#include <stdexcept>

#include "tools/build/json.h"
#include "tools/build/mistakes.h"

namespace tools {
namespace {

const char* const kFile = "art/figure/colours.json";

}  // namespace

Colours::Colours(std::string_view json) {
  const rapidjson::Document document = ReadJson(json, kFile);
  const auto expect = [](bool is_so, const std::string& what) {
    if (!is_so) throw Mistake(kFile, 1, what);
  };
  expect(document.IsObject() && document.HasMember("files") && document["files"].IsObject(),
         "\"files\" is missing");
  for (const auto& file : document["files"].GetObject()) {
    // Such a file stays out of the map, and Recolour returns its drawing unchanged.
    if (!file.value.IsObject() || !file.value.HasMember("replace")) continue;
    const std::string name = file.name.GetString();
    expect(file.value["replace"].IsObject(), name + ": \"replace\" names colours and what they become");
    for (const auto& drawn : file.value["replace"].GetObject()) {
      expect(drawn.value.IsArray(), name + ": a colour becomes a list of colours");
      for (const auto& colour : drawn.value.GetArray()) {
        expect(colour.IsString() && colour.GetStringLength() == 7, name + ": colours look like \"#A8643C\"");
        files_[name][drawn.name.GetString()].emplace_back(colour.GetString());
      }
    }
  }
}

std::string Colours::Recolour(std::string svg, const std::string& file, size_t colour) const {
  const auto colours = files_.find(file);
  if (colours == files_.end()) return svg;
  // Replace all colours in one pass, so that no replacement is replaced again.
  for (size_t at = svg.find('#'); at != std::string::npos; at = svg.find('#', at + 1)) {
    // References such as "url(#shade)" also contain the sign, but aren't listed. Letters must
    // match in case: "#a8643c" isn't "#A8643C".
    const auto drawn = colours->second.find(std::string_view(svg).substr(at, 7));
    if (drawn == colours->second.end()) continue;
    if (colour >= drawn->second.size())
      throw std::runtime_error(fmt::format("{} has no colour {} for {}", kFile, colour, file));
    // Both texts have 7 characters, and the search goes on just behind the new sign.
    svg.replace(at, 7, drawn->second[colour]);
  }
  return svg;
}

}  // namespace tools
