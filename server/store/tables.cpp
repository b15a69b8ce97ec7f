/*
 * Reads table files and counts mistakes instead of stopping at the first, so that one start logs
 * as many as it can. The tables load in the member initializers of Tables; its constructor body
 * then calls Check, which throws if anything was counted.
 */
#include "server/store/tables.h"

#include <fmt/format.h>

#include <stdexcept>

#include "base/csv.h"
#include "base/files.h"
#include "base/log.h"
#include "base/text.h"
#include "wire/csv.h"

namespace server {

std::string TableFiles::Text(const std::string& file) {
  auto text = base::ReadFile(folder_ / file);
  if (text) return std::move(*text);
  ++mistakes_;
  base::LogError("{}: can't be read", (folder_ / file).string());
  // An empty text lets the loading go on to the other files.
  return {};
}

std::vector<std::shared_ptr<void>> TableFiles::Read(const wire::Type& type, std::string_view file) {
  const std::string name(file);
  return wire::ReadCsv(type, Text(name), [&](int line, const std::string& mistake) {
    ++mistakes_;
    base::LogError("{}:{}: {}", (folder_ / name).string(), line, mistake);
  });
}

// The first row with this key and a readable number counts. Rows without a second cell or with an
// unreadable number are passed over.
int32_t TableFiles::Number(std::string_view key) {
  const std::string file = "server/rules.csv";
  for (const base::CsvRow& row : base::ReadCsv(Text(file))) {
    if (row.cells.size() < 2 || row.cells[0] != key) continue;
    if (const auto number = base::ReadNumber<int32_t>(row.cells[1])) return *number;
  }
  ++mistakes_;
  base::LogError("{}: has no number for {}", (folder_ / file).string(), key);
  return 0;
}

void TableFiles::Check() const {
  if (mistakes_) throw std::runtime_error(fmt::format("{} mistakes in the tables", mistakes_));
}

Tables::Tables(const std::filesystem::path& folder) : files(folder) {
  files.Check();
}
Tables::~Tables() = default;

}  // namespace server
