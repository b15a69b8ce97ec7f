#pragma once
// Tables as people write them: cells with commas between them, in quotes where a cell holds commas, quotes
// (doubled) or line breaks.

#include <string>
#include <string_view>
#include <vector>

namespace base {

struct CsvRow {
  int line;  // of the text, from 1, where the row begins
  std::vector<std::string> cells;
};

// All rows, the first line too. Empty lines are none.
std::vector<CsvRow> ReadCsv(std::string_view text);

}  // namespace base
