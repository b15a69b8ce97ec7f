#pragma once
// UTF-8 texts: letters, lengths and splitting.

#include <charconv>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>
#include <system_error>
#include <vector>

namespace base {

// Removes the first letter from `text` and returns it. An invalid byte counts as U+FFFD. `text` must not be
// empty.
char32_t TakeLetter(std::string_view& text);
void AppendLetter(std::string& text, char32_t letter);
std::u32string Letters(std::string_view text);

std::u16string Utf16(std::string_view text);
// The length in UTF-16 units, which is how the game's server measures names.
size_t Utf16Length(std::string_view text);

// The pieces between separators: "a,,b" gives three, "" gives one empty piece.
std::vector<std::string_view> Split(std::string_view text, char separator);
std::string_view Trim(std::string_view text);
std::string Replace(std::string text, std::string_view from, std::string_view to);
std::string LowerCase(std::string_view ascii);

// "1,234,567"
std::string WithCommas(int64_t number);

// Parses a decimal number. Returns nothing if `text` contains anything else or the number doesn't fit.
template <typename Number>
std::optional<Number> ReadNumber(std::string_view text) {
  Number number;
  const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), number);
  if (error != std::errc() || end != text.data() + text.size()) return std::nullopt;
  return number;
}

}  // namespace base
