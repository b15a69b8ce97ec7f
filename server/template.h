#pragma once
// Pages with gaps: {{name}} is a text, and what stands between {{#guests}} and {{/guests}} comes once for
// each guest, or not at all.

#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace server {

struct Values {
  std::map<std::string, std::string, std::less<>> texts = {};
  std::map<std::string, std::vector<Values>, std::less<>> parts = {};
};

// Texts are put in as texts, whatever marks they hold; line breaks in them stay.
std::string Fill(std::string_view page, const Values& values);

}  // namespace server
