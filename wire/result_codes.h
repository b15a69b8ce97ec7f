#pragma once
// The result codes with which the server answers; 0 is success.

#include <cstdint>
#include <span>
#include <string_view>

#include "wire/symbols.h"

namespace wire::ResponseCodeDefine {

// Records carry the plain number, which compares with these directly.
enum class ResponseCode : int32_t {
#define CODE(number, name, process, message) name = number,
#include "wire/result_codes.inc"
#undef CODE
};
using SymbolDefine::operator==;

struct Entry {
  ResponseCode code;
  std::string_view name;  // by which the master table LocalizeDialogResponseMessage knows it
  SymbolDefine::KelvraErrorProcess process;
  std::string_view message;  // for the player, if that table has no row for it
};

// Null for a number that the list doesn't hold.
const Entry* Find(int32_t code);
std::span<const Entry> All();

}  // namespace wire::ResponseCodeDefine
