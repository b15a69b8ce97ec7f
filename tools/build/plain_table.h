#pragma once
// Reads tables without a record type, such as scripts/stage.csv.

#include <filesystem>
#include <map>
#include <string>
#include <string_view>
#include <vector>

namespace tools {

struct PlainRow {
  int line;
  std::map<std::string, std::string, std::less<>> cells;  // by column

  // Empty for a column that the table doesn't have.
  const std::string& operator[](std::string_view column) const;
};

std::vector<PlainRow> ReadPlainTable(const std::filesystem::path& file);

}  // namespace tools
