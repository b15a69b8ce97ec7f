#pragma once
// Records from tables that people write (base/csv.h). The first line names the columns: the keys of fields.

#include <functional>
#include <string>
#include <string_view>
#include <vector>

#include "wire/type.h"

namespace wire {

// Told of each mistake: an unknown column, a cell too few or too many, a value that doesn't fit its field.
using OnMistake = std::function<void(int line, std::string mistake)>;

// Rows with a mistake come too, without the wrong value. Fields without a column stay as in a new record.
// `lines` gets the line on which each record stands.
std::vector<std::shared_ptr<void>> ReadCsv(const Type& type, std::string_view text,
                                           const OnMistake& on_mistake, std::vector<int>* lines = nullptr);

}  // namespace wire
