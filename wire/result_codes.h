#pragma once
// The result codes in the server's replies; 0 is success.

#include <cstdint>
#include <span>
#include <string_view>

#include "wire/symbols.h"

namespace wire {

// Records contain the plain number, which can be compared with these directly.
enum class ResponseCode : int32_t {
#define CODE(number, name, process, message) name = number,
#include "wire/result_codes.inc"
#undef CODE
};

struct ResponseCodeEntry {
  ResponseCode code;
  std::string_view name;  // its key in the master table LocalizeDialogResponseMessage
  ErrorProcess process;
  std::string_view message;  // for the player, if that table has no row for it
};

// Returns null for an unknown number.
const ResponseCodeEntry* FindResponseCode(int32_t code);
std::span<const ResponseCodeEntry> AllResponseCodes();

}  // namespace wire
