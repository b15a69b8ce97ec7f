#pragma once
// Reads records from CSV tables (base/csv.h). The first line has the column names, which are the keys of
// fields.

#include <functional>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

#include "wire/type.h"

namespace wire {

// Called for each mistake: an unknown column, too few or too many cells, or a value that doesn't fit its
// field.
using OnMistake = std::function<void(int line, std::string mistake)>;

// Rows with a mistake are included, without the invalid value. Fields without a column keep their default
// value. `lines` receives the line number of each record.
std::vector<std::shared_ptr<void>> ReadCsv(const Type& type, std::string_view text,
                                           const OnMistake& on_mistake, std::vector<int>* lines = nullptr);

}  // namespace wire
