#pragma once
// UTF-8 texts: letters, lengths and pieces.

#include <charconv>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

namespace base {

// Takes the first letter off `text`. A broken byte counts as U+FFFD. `text` may not be empty.
char32_t TakeLetter(std::string_view& text);
void AppendLetter(std::string& text, char32_t letter);
std::u32string Letters(std::string_view text);

std::u16string Utf16(std::string_view text);
// Length in UTF-16 units: how the game's server counts names.
size_t Utf16Length(std::string_view text);

// Pieces between separators; "a,,b" gives three, "" gives one empty piece.
std::vector<std::string_view> Split(std::string_view text, char separator);
std::string_view Trim(std::string_view text);
std::string Replace(std::string text, std::string_view from, std::string_view to);
std::string LowerCase(std::string_view ascii);

// "1,234,567"
std::string WithCommas(int64_t number);

// A whole decimal number and nothing else; nothing if it doesn't fit.
template <typename Number>
std::optional<Number> ReadNumber(std::string_view text) {
  Number number;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return number;
}

}  // namespace base
