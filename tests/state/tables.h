/*
 * Reads the CSV file of each wire type that is a table and fills the master table with its
 * records. A type without a file keeps its rows, and mistakes in the cells are ignored.
 */
#pragma once
// Loads the game's original master data.

#include <string>
#include <vector>

#include "base/content.h"
#include "base/files.h"
#include "state/tables/master.h"
#include "wire/csv.h"

namespace state {

inline void ReadTables() {
  for (const wire::Type& type : wire::AllTypes()) {
    if (type.Role() != wire::Role::Table) continue;
    const auto text = base::ReadFile(base::ContentFolder() / "tables" / (std::string(type.Name()) + ".csv"));
    if (!text) continue;
    std::vector<wire::AnyRecord> rows;
    for (const auto& row : wire::ReadCsv(type, *text, [](int, const std::string&) {}))
      rows.emplace_back(type, row);
    master::Fill(type, {type, rows});
  }
}

}  // namespace state
