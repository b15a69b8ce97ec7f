#pragma once
// Reads CSV: cells are separated by commas, and quoted if they contain commas, quotes (doubled) or line
// breaks.

#include <string>
#include <string_view>
#include <vector>

namespace base {

struct CsvRow {
  int line;  // where the row begins, counted from 1
  std::vector<std::string> cells;
};

// All rows, including the header. Empty lines are skipped.
std::vector<CsvRow> ReadCsv(std::string_view text);

}  // namespace base
