/*
 * Reads a list such as "[3,15]" into numbers, all or nothing: a piece with a space, a sign or too
 * great a value gives nullopt, while "[]" gives an empty list.
 */
#include "server/numbers.h"

#include <charconv>

#include "base/text.h"

namespace server {

std::optional<std::vector<uint64_t>> ReadNumbers(std::string_view text) {
  if (!text.starts_with('[') || !text.ends_with(']') || text.size() < 2) return std::nullopt;
  text = text.substr(1, text.size() - 2);
  std::vector<uint64_t> numbers;
  if (text.empty()) return numbers;
  for (std::string_view piece : base::Split(text, ',')) {
    const char* end = piece.data() + piece.size();
    const auto [stop, error] = std::from_chars(piece.data(), end, numbers.emplace_back());
    if (error != std::errc() || stop != end) return std::nullopt;
  }
  return numbers;
}

}  // namespace server
