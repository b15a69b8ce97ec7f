#pragma once
// Extracts the text of a web page.

#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct PageParagraph {
  enum class Kind { Title, Heading, Text, Item };
  Kind kind = Kind::Text;
  std::string text;
  std::string link;     // target of a tap; empty without <a>
  std::string picture;  // a picture of the game, shown beside the text: <p data-picture="item/gem">
  bool operator==(const PageParagraph&) const = default;
};

// Returns the text of h1, h2, p and li in the body, which is all that the game's own pages use. Ignores
// styles, scripts and pictures from other sites. Divides paragraphs of more than 3000 letters.
std::vector<PageParagraph> ReadPage(std::string_view html);

// Resolves a link on the page of this address: "/help/index" or "view?id=3" on the same server, or a full
// address.
std::string FollowLink(std::string_view page, std::string_view link);

}  // namespace engine
