#pragma once
// HTML templates: {{name}} inserts a text; the part between {{#guests}} and {{/guests}} is repeated for each
// guest.

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace server {

struct Values {
  std::map<std::string, std::string, std::less<>> texts = {};
  std::map<std::string, std::vector<Values>, std::less<>> parts = {};
};

// Inserts texts with HTML escaping; their line breaks are kept.
std::string Fill(std::string_view page, const Values& values);

}  // namespace server
