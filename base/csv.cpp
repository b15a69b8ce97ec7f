/*
 * Splits CSV text in a single pass, with one flag that tells whether the position is inside
 * quotes.
 */
#include "base/csv.h"

#include <utility>

namespace base {

std::vector<CsvRow> ReadCsv(std::string_view text) {
  constexpr std::string_view kMark = "\xEF\xBB\xBF";  // byte order mark that spreadsheets write
  if (text.starts_with(kMark)) text.remove_prefix(kMark.size());
  std::vector<CsvRow> rows;
  int line = 1;
  size_t i = 0;
  while (i < text.size()) {
    CsvRow row{line, {""}};
    bool quoted = false;
    for (; i < text.size() && (quoted || text[i] != '\n'); ++i) {
      const char c = text[i];
      if (c == '\n') ++line;
      if (c == '"') {
        // Inside quotes, a pair stands for one quote character, so "a""b" gives a"b. A single
        // quote only switches the flag.
        const bool doubled = quoted && i + 1 < text.size() && text[i + 1] == '"';
        if (doubled) row.cells.back() += text[++i];
        if (!doubled) quoted = !quoted;
      } else if (c == ',' && !quoted) {
        row.cells.emplace_back();
      } else if (c != '\r' || quoted) {
        row.cells.back() += c;
      }
    }
    // Steps over the line break that ended the row.
    ++i;
    ++line;
    // A line holding only "" is skipped like an empty one, but a lone comma gives two cells and is
    // kept.
    if (row.cells.size() > 1 || !row.cells.front().empty()) rows.push_back(std::move(row));
  }
  return rows;
}

}  // namespace base
