#pragma once
// Records as MessagePack, used for the rows of master files.

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "wire/type.h"

namespace wire {

// An array with one map per record; its keys are in the order of the fields.
std::string Pack(const std::vector<AnyRecord>& records);

// The reverse, in the same order. White space around keys is ignored. Returns nothing if the bytes are
// anything else, a map contains a key twice or a value doesn't fit its field; `fault` then says where. Any
// thread.
std::optional<std::vector<AnyRecord>> Unpack(const Type& type, std::string_view bytes,
                                             std::string* fault = nullptr);

}  // namespace wire
