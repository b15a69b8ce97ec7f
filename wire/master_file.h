#pragma once
// Master files: tables of the master data as the server sends them and the game stores them.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "wire/type.h"

namespace wire {

// The rows, packed, deflated and encrypted with the deployment's key. The same rows always give the same
// bytes.
std::string WriteMasterFile(const std::vector<AnyRecord>& rows);

// Returns the rows in order, with the table's type. Returns nothing if the file is damaged; `fault` then says
// why. Any thread.
std::optional<std::vector<AnyRecord>> ReadMasterFile(const Type& table, std::string_view bytes,
                                                     std::string* fault = nullptr);

}  // namespace wire
