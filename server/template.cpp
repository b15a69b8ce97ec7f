/*
 * Fills a template from left to right: Fill copies the page up to the next tag, then inserts an
 * escaped text or calls itself for each item of a part. An item sees only its own values, not
 * those of the page around it.
 */
#include "server/template.h"

#include <fmt/format.h>

#include <algorithm>
#include <utility>

#include "base/text.h"

namespace server {
namespace {

// Escapes a text for HTML.
std::string Escape(std::string_view text) {
  std::string escaped;
  for (char c : text) {
    switch (c) {
      case '&':
        escaped += "&amp;";
        break;
      case '<':
        escaped += "&lt;";
        break;
      case '>':
        escaped += "&gt;";
        break;
      case '"':
        escaped += "&quot;";
        break;
      case '\n':
        escaped += "<br>";
        break;
      default:
        escaped += c;
    }
  }
  // Comes after the escaping, which would otherwise turn the brackets of <br> into text.
  return base::Replace(std::move(escaped), "#n", "<br>");
}

}  // namespace

std::string Fill(std::string_view page, const Values& values) {
  std::string filled;
  while (true) {
    // Without another tag both are npos, and the rest of the page is copied whole.
    const size_t open = page.find("{{"), close = page.find("}}", open);
    filled += page.substr(0, open);
    if (close == std::string_view::npos) return filled;
    const std::string_view name = page.substr(open + 2, close - open - 2);
    page.remove_prefix(close + 2);
    if (!name.starts_with('#')) {
      const auto text = values.texts.find(name);
      if (text != values.texts.end()) filled += Escape(text->second);
      continue;
    }
    // In a format string, doubled braces stand for single ones: #guests gives {{/guests}}.
    const std::string end = fmt::format("{{{{/{}}}}}", name.substr(1));
    const std::string_view part = page.substr(0, page.find(end));
    // If the end tag is missing, the part is the whole rest, and min keeps the removal within the
    // page.
    page.remove_prefix(std::min(page.size(), part.size() + end.size()));
    const auto items = values.parts.find(name.substr(1));
    if (items == values.parts.end()) continue;
    for (const Values& item : items->second) filled += Fill(part, item);
  }
}

}  // namespace server
