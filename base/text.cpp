/*
 * Decodes, encodes and edits UTF-8. TakeLetter takes one letter at a time off the front for both
 * Letters and Utf16, so broken input is treated alike in both. Trim and LowerCase can work on
 * single bytes, because an ASCII byte never occurs inside a longer letter.
 */
#include "base/text.h"

namespace base {

char32_t TakeLetter(std::string_view& text) {
  constexpr char32_t kBroken = 0xFFFD;
  const auto byte = [&](size_t i) { return static_cast<unsigned char>(text[i]); };
  const unsigned char first = byte(0);
  // The leading bits give the length: 110 means 2 bytes, 1110 means 3 and 11110 means 4. Zero
  // marks a byte that can't begin a letter.
  size_t length = first < 0x80 ? 1 : first >> 5 == 6 ? 2 : first >> 4 == 14 ? 3 : first >> 3 == 30 ? 4 : 0;
  // The mask keeps the first byte's value bits. E2 82 AC starts with 2, grows to 0x82 and ends as
  // 0x20AC.
  char32_t letter = length == 1 ? first : length == 0 ? kBroken : first & (0x7F >> length);
  for (size_t i = 1; i < length; ++i) {
    // With length 0 only the first byte is dropped, so a letter that begins at byte i is still
    // read.
    if (i >= text.size() || byte(i) >> 6 != 2) {
      length = 0;
      letter = kBroken;
      break;
    }
    letter = letter << 6 | (byte(i) & 0x3F);
  }
  // The least value that needs each length. C0 80 decodes to 0 in two bytes, below 0x80, and is
  // refused, as are surrogates.
  constexpr char32_t kLeast[] = {0, 0, 0x80, 0x800, 0x10000};
  if (length > 1 && (letter < kLeast[length] || letter > 0x10FFFF || (letter >= 0xD800 && letter < 0xE000))) {
    letter = kBroken;
  }
  text.remove_prefix(length == 0 ? 1 : length);
  return letter;
}

void AppendLetter(std::string& text, char32_t c) {
  const auto put = [&](char32_t byte) { text.push_back(static_cast<char>(byte)); };
  if (c < 0x80) return put(c);
  if (c < 0x800) return put(0xC0 | c >> 6), put(0x80 | (c & 0x3F));
  if (c < 0x10000) return put(0xE0 | c >> 12), put(0x80 | (c >> 6 & 0x3F)), put(0x80 | (c & 0x3F));
  put(0xF0 | c >> 18), put(0x80 | (c >> 12 & 0x3F)), put(0x80 | (c >> 6 & 0x3F)), put(0x80 | (c & 0x3F));
}

std::u32string Letters(std::string_view text) {
  std::u32string letters;
  while (!text.empty()) letters.push_back(TakeLetter(text));
  return letters;
}

std::u16string Utf16(std::string_view text) {
  std::u16string units;
  while (!text.empty()) {
    const char32_t letter = TakeLetter(text);
    if (letter < 0x10000) {
      units += static_cast<char16_t>(letter);
    } else {
      // 0xd7c0 is 0xd800 less 0x10000 >> 10, which saves a subtraction: U+1F600 gives d83d and
      // de00.
      units += static_cast<char16_t>(0xd7c0 + (letter >> 10));
      units += static_cast<char16_t>(0xdc00 + (letter & 0x3ff));
    }
  }
  return units;
}

size_t Utf16Length(std::string_view text) {
  return Utf16(text).size();
}

std::vector<std::string_view> Split(std::string_view text, char separator) {
  std::vector<std::string_view> pieces;
  for (size_t from = 0;;) {
    const size_t to = text.find(separator, from);
    // At the last piece `to` is npos, and the difference is still large enough for substr to take
    // the rest.
    pieces.push_back(text.substr(from, to - from));
    if (to == std::string_view::npos) return pieces;
    from = to + 1;
  }
}

std::string_view Trim(std::string_view text) {
  constexpr std::string_view kBlank = " \t\r\n";
  const size_t from = text.find_first_not_of(kBlank);
  if (from == std::string_view::npos) return {};
  return text.substr(from, text.find_last_not_of(kBlank) - from + 1);
}

std::string Replace(std::string text, std::string_view from, std::string_view to) {
  if (from.empty()) return text;
  // The search goes on behind the inserted text, so it ends even if `to` contains `from`.
  for (size_t at = 0; (at = text.find(from, at)) != std::string::npos; at += to.size())
    text.replace(at, from.size(), to);
  return text;
}

std::string LowerCase(std::string_view ascii) {
  std::string lower(ascii);
  for (char& c : lower) {
    if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
  }
  return lower;
}

std::string WithCommas(int64_t number) {
  std::string text = std::to_string(number);
  const size_t first = number < 0 ? 1 : 0;
  // Works from the right: 1234567 gets commas at 4 and then at 1. Counting from behind the sign
  // keeps -123456 from becoming -,123,456.
  for (size_t at = text.size(); at > first + 3;) text.insert(at -= 3, ",");
  return text;
}

}  // namespace base
