#pragma once
// Tables without a record type: scripts/index.csv and scripts/stage.csv.

#include <filesystem>
#include <map>
#include <string>
#include <vector>

namespace tools {

struct SheetRow {
  int line;
  std::map<std::string, std::string, std::less<>> cells;  // by column

  // Empty for a column that the table doesn't have.
  const std::string& operator[](std::string_view column) const;
};

std::vector<SheetRow> ReadSheet(const std::filesystem::path& file);

}  // namespace tools
