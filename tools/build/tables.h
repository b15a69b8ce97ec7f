#pragma once
// The master tables as records with line numbers.

#include <filesystem>
#include <map>
#include <memory>
#include <string>
#include <utility>
#include <vector>

#include "tools/build/mistakes.h"
#include "wire/symbols.h"
#include "wire/type.h"

namespace tools {

// A row of a table: `row->_name` reads a field.
template <typename Record>
struct Row {
  const Record* record;
  int line;

  const Record* operator->() const { return record; }
};

// All tables of content/tables, including the stories of content/scripts.
class Tables {
 public:
  // Reports unknown columns, wrong numbers of cells and values that don't fit their column.
  Tables(const std::filesystem::path& content, Mistakes& mistakes);

  // The rows of one table, in order. Main thread only.
  template <typename Record>
  const std::vector<Row<Record>>& All() const {
    const wire::Type& type = wire::TypeOf<Record>();
    std::shared_ptr<void>& typed = typed_[&type];
    if (!typed) {
      auto rows = std::make_shared<std::vector<Row<Record>>>();
      for (const auto& [record, line] : rows_.at(std::string(type.Name()))) {
        rows->push_back({static_cast<const Record*>(record.get()), line});
      }
      typed = std::move(rows);
    }
    return *static_cast<const std::vector<Row<Record>>*>(typed.get());
  }

  struct AnyRow {
    wire::AnyRecord record;
    int line;
  };
  // All tables by name.
  const std::map<std::string, std::vector<AnyRow>>& all() const { return rows_; }

 private:
  std::map<std::string, std::vector<AnyRow>> rows_;
  mutable std::map<const wire::Type*, std::shared_ptr<void>> typed_;  // the same rows, created on first use
};

}  // namespace tools
