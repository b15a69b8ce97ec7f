/*
 * Turns a table into records of one type whose fields are found at run time. The header row is
 * matched with the fields once, then each further row makes one record and sets its fields by
 * position. Mistakes are reported and reading goes on.
 */
#include "wire/csv.h"

#include <fmt/format.h>

#include <algorithm>

#include "base/csv.h"
#include "wire/text.h"

namespace wire {

std::vector<std::shared_ptr<void>> ReadCsv(const Type& type, std::string_view text,
                                           const OnMistake& on_mistake, std::vector<int>* lines) {
  const std::vector<base::CsvRow> rows = base::ReadCsv(text);
  std::vector<std::shared_ptr<void>> records;
  if (rows.empty()) return records;

  std::vector<const Field*> columns;
  for (const std::string& key : rows.front().cells) {
    columns.push_back(type.Find(key));
    // An unknown column stays in the list as null, so that the positions still match the cells. It
    // is reported once, not for each row.
    if (!columns.back()) on_mistake(rows.front().line, fmt::format("{} has no {}", type.Name(), key));
  }
  for (size_t i = 1; i < rows.size(); ++i) {
    const auto& [line, cells] = rows[i];
    if (cells.size() != columns.size()) {
      on_mistake(line, fmt::format("{} cells for {} columns", cells.size(), columns.size()));
    }
    records.push_back(type.Make());
    // Appended together with the record, so both have the same index if `lines` was empty at the
    // start.
    if (lines) lines->push_back(line);
    // With 2 cells for 3 columns, the first two fields are set and the third keeps its default.
    for (size_t column = 0; column < std::min(cells.size(), columns.size()); ++column) {
      const Field* field = columns[column];
      if (!field || SetText(*field, records.back().get(), cells[column])) continue;
      on_mistake(line, fmt::format("{} can't be \"{}\"", field->key, cells[column]));
    }
  }
  return records;
}

}  // namespace wire
