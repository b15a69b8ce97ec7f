// Parsing replies must be safe for any input. Called by libFuzzer.

#include <string>

#include "wire/json.h"
#include "wire/packed.h"

extern "C" int LLVMFuzzerTestOneInput(const char* bytes, size_t size) {
  std::string fault;
  if (!wire::ReadReply(std::string(bytes, size), &fault))
    wire::Unpack(*wire::TableType("Dish"), {bytes, size}, &fault);
  return 0;
}
