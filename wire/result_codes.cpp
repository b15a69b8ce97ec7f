/*
 * Expands the list of codes into one constant table. Lookups search it from the start and return
 * pointers into it, which stay valid for the whole run.
 */
#include "wire/result_codes.h"

#include <algorithm>

namespace wire {

static constexpr ResponseCodeEntry kEntries[] = {
#define CODE(number, name, process, message) {ResponseCode::name, #name, ErrorProcess::process, message},
#include "wire/result_codes.inc"
#undef CODE
};

const ResponseCodeEntry* FindResponseCode(int32_t code) {
  auto found =
      std::ranges::find_if(kEntries, [&](const ResponseCodeEntry& entry) { return entry.code == code; });
  return found == std::end(kEntries) ? nullptr : found;
}

std::span<const ResponseCodeEntry> AllResponseCodes() {
  return kEntries;
}

}  // namespace wire
