#pragma once
// How a request is refused.

#include <functional>

#include "wire/result_codes.h"

namespace server {

using wire::ResponseCodeDefine::ResponseCode;

// Thrown by whoever finds out that a request can't be granted. Its player's rows then stay as they were.
struct Refusal {
  ResponseCode code;
  std::function<void()> but = {};  // done nevertheless
};

[[noreturn]] inline void Refuse(ResponseCode code, std::function<void()> but = {}) {
  throw Refusal{code, std::move(but)};
}
inline void RefuseIf(bool refused, ResponseCode code) {
  if (refused) Refuse(code);
}

}  // namespace server
