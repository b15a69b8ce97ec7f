#pragma once
// The words of a web page.

#include <string>
#include <string_view>
#include <vector>

namespace engine {

struct PageParagraph {
  enum class Kind { Title, Heading, Text, Item };
  Kind kind = Kind::Text;
  std::string text;
  std::string link;     // where a tap on it leads; empty without <a>
  std::string picture;  // of the game, that belongs to the words: <p data-picture="item/gem">
  bool operator==(const PageParagraph&) const = default;
};

// Takes what stands in h1, h2, p and li of the body; styles, scripts and other sites' pictures are left out.
// The game's own pages need no more.
std::vector<PageParagraph> ReadPage(std::string_view html);

// What a link means on the page of this address: "/help/index" or "view?id=3" on the same server, or an
// address.
std::string FollowLink(std::string_view page, std::string_view link);

}  // namespace engine
