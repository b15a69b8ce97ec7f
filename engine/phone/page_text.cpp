/*
 * Turns HTML into a flat list of paragraphs in three passes. ReadPage cuts out the body and has
 * pugixml parse it, AddParagraphs walks the tree and lets AddWords collect the text of each
 * paragraph, and AddDivided then splits the long ones. FollowLink works on the addresses alone and
 * needs no page content.
 */
#include "engine/phone/page_text.h"

#include <fmt/format.h>

#include <algorithm>
#include <pugixml.hpp>
#include <utility>

#include "base/text.h"

namespace engine {
namespace {

// Elements below this level are left out: a page from outside could otherwise exhaust the stack.
constexpr int kLevels = 100;

// Ignores line feeds in the source and blanks around <br>.
void AddWords(const pugi::xml_node& node, PageParagraph& paragraph, int level) {
  // The level goes on from that of AddParagraphs, so the limit holds for both recursions together.
  if (level > kLevels) return;
  for (const pugi::xml_node& part : node.children()) {
    if (part.type() == pugi::node_pcdata) {
      for (const std::string_view line : base::Split(part.value(), '\n')) paragraph.text += base::Trim(line);
    } else if (std::string_view(part.name()) == "br") {
      paragraph.text += '\n';
    } else {
      // A paragraph has room for one target, so the last link in it wins.
      if (std::string_view(part.name()) == "a") paragraph.link = part.attribute("href").value();
      AddWords(part, paragraph, level + 1);
    }
  }
}

void AddParagraphs(const pugi::xml_node& node, std::vector<PageParagraph>& page, int level) {
  if (level > kLevels) return;
  using enum PageParagraph::Kind;
  constexpr std::pair<std::string_view, PageParagraph::Kind> kKinds[] = {
      {"h1", Title}, {"h2", Heading}, {"p", Text}, {"li", Item}};
  for (const pugi::xml_node& part : node.children()) {
    const auto* kind = std::ranges::find(kKinds, std::string_view(part.name()),
                                         &std::pair<std::string_view, PageParagraph::Kind>::first);
    // Any other element is just searched for paragraphs; text directly inside it is dropped.
    if (kind == std::end(kKinds)) {
      AddParagraphs(part, page, level + 1);
    } else {
      // AddWords adds nothing to page, so the reference from emplace_back stays valid. A p inside
      // an li becomes part of the item's text.
      AddWords(part,
               page.emplace_back(
                   PageParagraph{.kind = kind->second, .picture = part.attribute("data-picture").value()}),
               level + 1);
    }
  }
}

// Adds the paragraph, or several if it is long: each is drawn as one picture, whose height is limited by the
// graphics card.
void AddDivided(PageParagraph paragraph, std::vector<PageParagraph>& page) {
  // 7000 letters without line feeds become pieces of 3000, 3000 and 1000.
  constexpr int kMost = 3000, kLineFeed = 20;  // letters; a line feed counts as so many
  const std::string text = std::move(paragraph.text);
  // Only the first piece keeps the picture, while the link stays on every piece. An empty
  // paragraph adds nothing.
  for (std::string_view rest = text; !rest.empty(); paragraph.picture.clear()) {
    const char* begin = rest.data();
    for (int size = 0; size < kMost && !rest.empty();) size += base::TakeLetter(rest) == '\n' ? kLineFeed : 1;
    paragraph.text.assign(begin, rest.data());
    page.push_back(paragraph);
  }
}

}  // namespace

std::vector<PageParagraph> ReadPage(std::string_view html) {
  const size_t body = html.find("<body"), end = html.find("</body>");
  // The 7 is the length of the closing tag: with body at 10 and end at 50, 47 characters are
  // taken. Without a closing tag the rest of the page is used.
  if (body != std::string_view::npos)
    html = html.substr(body, end == std::string_view::npos ? end : end + 7 - body);
  // pugixml reads XML, in which a br that isn't closed would be an error.
  const std::string text = base::Replace(std::string(html), "<br>", "<br/>");
  pugi::xml_document document;
  // A fragment needs no single root element, so a page without a body tag can be read too.
  document.load_buffer(text.data(), text.size(), pugi::parse_default | pugi::parse_fragment);
  std::vector<PageParagraph> paragraphs, page;
  AddParagraphs(document, paragraphs, 0);
  for (PageParagraph& paragraph : paragraphs) AddDivided(std::move(paragraph), page);
  return page;
}

std::string FollowLink(std::string_view page, std::string_view link) {
  if (link.find("://") != std::string_view::npos || link.starts_with("mailto:")) return std::string(link);
  // Cut off first, because a slash in the query would be taken for part of the path.
  const std::string_view plain = page.substr(0, page.find('?'));
  const size_t path = plain.find('/', plain.find("://") + 3);
  if (path == std::string_view::npos)
    return fmt::format("{}{}{}", plain, link.starts_with('/') ? "" : "/", link);
  // On a page with the path /help/list, "view" leads to /help/view, but "/news" to /news.
  return fmt::format("{}{}", plain.substr(0, link.starts_with('/') ? path : plain.rfind('/') + 1), link);
}

}  // namespace engine
