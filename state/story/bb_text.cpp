/*
 * Splits marked-up text into letters, each with the marks that stand before it, so that text can
 * be shown letter by letter or without marks. Literal prepares typed text so that the constructor
 * doesn't take its brackets for marks.
 */
#include "state/story/bb_text.h"

#include <algorithm>
#include <utility>

#include "base/text.h"

namespace state {
namespace {

// Follows a bracket or backslash that is plain text. Invisible.
constexpr char kLetter = '\1';

bool IsColour(std::string_view mark) {
  return (mark.size() == 6 || mark.size() == 8) && std::ranges::all_of(mark, [](char c) {
           return (c >= '0' && c <= '9') || (c >= 'a' && c <= 'f') || (c >= 'A' && c <= 'F');
         });
}

}  // namespace

BBText::BBText(std::string_view text) {
  int colours = 0, fat = 0;
  const auto is_mark = [&](std::string_view mark) {
    // A closing mark counts only while something is open; otherwise it stays visible as text.
    if (mark == "-") return colours > 0 && colours--;
    if (mark == "/b") return fat > 0 && fat--;
    if (mark == "b") return ++fat > 0;
    return IsColour(mark) && ++colours > 0;
  };
  std::string marks;
  while (!text.empty()) {
    if (text[0] == '[') {
      const size_t end = text.find(']');
      if (end != std::string_view::npos && is_mark(text.substr(1, end - 1))) {
        marks += text.substr(0, end + 1);
        text.remove_prefix(end + 1);
        continue;
      }
    }
    std::string letter;
    base::AppendLetter(letter, base::TakeLetter(text));
    // Dropped from the input because the next line adds it again after a bracket.
    if (letter[0] == kLetter) continue;
    if (letter == "[") letter += kLetter;
    letters_.push_back({std::exchange(marks, {}), std::move(letter)});
  }
}

std::string BBText::SubString(size_t length) const {
  std::string text;
  for (size_t i = 0; i < letters_.size(); ++i) {
    // The hidden rest stays in the text, without its own marks, which would override this one.
    // "abc" with length 1 gives "a[00000000]bc".
    if (i == length) text += "[00000000]";
    if (i < length) text += letters_[i].marks;
    text += letters_[i].letter;
  }
  return text;
}

std::string BBText::TextNoBB() const {
  std::string text;
  for (const Letter& letter : letters_) text += letter.letter;
  return text;
}

std::string BBText::Literal(std::string_view typed) {
  std::string text;
  for (const char c : typed) {
    text += c;
    // A typed "[b]" now has this character before the "b", so is_mark rejects it.
    if (c == '[' || c == '\\') text += kLetter;
  }
  return text;
}

}  // namespace state
