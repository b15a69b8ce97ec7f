#pragma once
// Messages that are typed letter by letter.

#include <string>
#include <string_view>
#include <vector>

namespace state {

// A text with mark-up for colours, `[FF0000]red[-]`, and bold letters, `[b]bold[/b]`. Everything else in
// brackets is plain text, and so is a closing mark without an opening one.
class BBText {
 public:
  explicit BBText(std::string_view text);

  // The number of visible letters, line breaks included.
  size_t Length() const { return letters_.size(); }
  // The text with only the first `length` letters visible. The others are transparent but keep their place,
  // so that no word jumps to the next line while it is typed.
  std::string SubString(size_t length) const;
  // The whole text, with and without its mark-up.
  std::string Text() const { return SubString(Length()); }
  std::string TextNoBB() const;

  // Escapes a text that a player has typed, for a message or a label with mark-up: its brackets and
  // backslashes are then plain text.
  static std::string Literal(std::string_view typed);

 private:
  struct Letter {
    std::string marks;   // the mark-up before it
    std::string letter;  // followed by kLetter if it is a bracket
  };
  std::vector<Letter> letters_;
};

}  // namespace state
