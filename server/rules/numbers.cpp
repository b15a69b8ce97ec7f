/*
 * Turns a bracketed, comma-separated list into unsigned numbers, all or nothing: a single piece
 * that doesn't parse discards the list.
 */
#include "server/rules/numbers.h"

#include "base/text.h"

namespace server {

std::optional<std::vector<uint64_t>> ReadNumbers(std::string_view text) {
  if (!text.starts_with('[') || !text.ends_with(']') || text.size() < 2) return std::nullopt;
  text = text.substr(1, text.size() - 2);
  std::vector<uint64_t> numbers;
  // "[]" ends here with an empty list, not the nullopt of malformed text.
  if (text.empty()) return numbers;
  for (std::string_view piece : base::Split(text, ',')) {
    const auto number = base::ReadNumber<uint64_t>(piece);
    if (!number) return std::nullopt;
    numbers.push_back(*number);
  }
  return numbers;
}

}  // namespace server
