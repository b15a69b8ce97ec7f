#pragma once
// Master files: a table of the master data as the server hands it out and the game keeps it.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "wire/type.h"

namespace wire {

// The rows packed, deflated and enciphered under the deployment's key. The same rows give the same bytes.
std::string WriteMasterFile(const std::vector<AnyRecord>& rows);

// The rows in their order, of the table's type. Nothing if any byte is wrong; `fault` then says what. Any
// thread.
std::optional<std::vector<AnyRecord>> ReadMasterFile(const Type& table, std::string_view bytes,
                                                     std::string* fault = nullptr);

}  // namespace wire
