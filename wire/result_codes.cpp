#include "wire/result_codes.h"

#include <algorithm>

namespace wire::ResponseCodeDefine {

using SymbolDefine::KelvraErrorProcess;

static constexpr Entry kEntries[] = {
#define CODE(number, name, process, message) \
  {ResponseCode::name, #name, KelvraErrorProcess::process, message},
#include "wire/result_codes.inc"
#undef CODE
};

const Entry* Find(int32_t code) {
  auto found = std::ranges::find_if(kEntries, [&](const Entry& entry) { return entry.code == code; });
  return found == std::end(kEntries) ? nullptr : found;
}

std::span<const Entry> All() {
  return kEntries;
}

}  // namespace wire::ResponseCodeDefine
