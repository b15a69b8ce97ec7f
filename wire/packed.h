#pragma once
// Records as MessagePack: the rows of master files.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "wire/type.h"

namespace wire {

// An array with one map a record, its keys in the order of the fields.
std::string Pack(const std::vector<AnyRecord>& records);

// Back again, in the same order; white space around keys doesn't count. Nothing at all if the bytes are
// anything else, a key comes twice in a map or one value doesn't fit its field; `fault` then says where. Any
// thread.
std::optional<std::vector<AnyRecord>> Unpack(const Type& type, std::string_view bytes,
                                             std::string* fault = nullptr);

}  // namespace wire
