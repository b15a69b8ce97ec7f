#pragma once
// The master tables as records that know their lines.

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "tools/build/mistakes.h"
#include "wire/symbols.h"
#include "wire/type.h"

namespace tools {

// A row of a table: `row->_name` reads a field.
template <typename Record>
struct Row {
  std::shared_ptr<const Record> record;
  int line;

  const Record* operator->() const { return record.get(); }
};

// All tables of content/tables, with the stories of content/scripts in their places.
class Tables {
 public:
  // Unknown columns, wrong numbers of cells and values that don't fit their column are mistakes.
  Tables(const std::filesystem::path& content, Mistakes& mistakes);

  // The rows of one table, in their order.
  template <typename Record>
  std::vector<Row<Record>> All() const {
    std::vector<Row<Record>> rows;
    for (const auto& [record, line] : rows_.at(std::string(wire::TypeOf<Record>().Name()))) {
      rows.push_back({record.template As<Record>(), line});
    }
    return rows;
  }

  struct AnyRow {
    wire::AnyRecord record;
    int line;
  };
  // Every table by its name.
  const std::map<std::string, std::vector<AnyRow>>& all() const { return rows_; }

 private:
  std::map<std::string, std::vector<AnyRow>> rows_;
};

}  // namespace tools
