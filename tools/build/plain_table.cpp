/*
 * Turns a CSV file into rows that are looked up by column name, with the first record as the
 * header.
 */
#include "tools/build/plain_table.h"

#include <algorithm>

#include "base/csv.h"
#include "base/files.h"

namespace tools {

const std::string& PlainRow::operator[](std::string_view column) const {
  // Static, because the returned reference must outlive the call.
  static const std::string none;
  const auto cell = cells.find(column);
  return cell == cells.end() ? none : cell->second;
}

std::vector<PlainRow> ReadPlainTable(const std::filesystem::path& file) {
  std::vector<PlainRow> rows;
  const auto table = base::ReadCsv(base::ReadFile(file).value_or(""));
  for (size_t i = 1; i < table.size(); ++i) {
    PlainRow& row = rows.emplace_back(PlainRow{table[i].line, {}});
    // Short rows lack their last columns; cells beyond the header are dropped.
    for (size_t column = 0; column < std::min(table[0].cells.size(), table[i].cells.size()); ++column) {
      row.cells[table[0].cells[column]] = table[i].cells[column];
    }
  }
  return rows;
}

}  // namespace tools
