#pragma once
// Messages that are typed letter by letter.

#include <string>
#include <string_view>
#include <vector>

namespace state {

// A text whose mark-up colours letters, `[FF0000]red[-]`, or makes them fat, `[b]fat[/b]`. Everything else in
// brackets is text, and so is a closing mark with nothing to close.
class BBText {
 public:
  explicit BBText(std::string_view text);

  // How many letters one sees, line breaks included.
  size_t Length() const { return letters_.size(); }
  // The text with its first letters alone. The others keep their place, so that no word jumps to the next row
  // while it is typed, but can't be seen.
  std::string SubString(size_t length) const;
  // All of it, and the same without its mark-up.
  std::string Text() const { return SubString(Length()); }
  std::string TextNoBB() const;

  // What a player has typed, to be put into a text: its brackets and backslashes mean nothing.
  static std::string Literal(std::string_view typed);

 private:
  struct Letter {
    std::string marks;   // the mark-up before it
    std::string letter;  // with what keeps a bracket from being mark-up
  };
  std::vector<Letter> letters_;
};

}  // namespace state
