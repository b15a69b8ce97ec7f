// Whatever a server sends, reading it must do no harm. libFuzzer calls this with ever stranger inputs.

#include "wire/json.h"
#include "wire/packed.h"

extern "C" int LLVMFuzzerTestOneInput(const char* bytes, size_t size) {
  std::string fault;
  if (!wire::ReadReply(std::string(bytes, size), &fault))
    wire::Unpack(*wire::TableType("Dish"), {bytes, size}, &fault);
  return 0;
}
