#pragma once
// Refusing requests.

#include <functional>
#include <utility>

#include "wire/result_codes.h"

namespace server {

using wire::ResponseCode;

// Thrown to refuse a request. All changes to the players' rows are then dropped.
struct Refusal {
  ResponseCode code;
  std::function<void()> after_rollback = {};  // writes what must be kept nevertheless
};

[[noreturn]] inline void Refuse(ResponseCode code, std::function<void()> after_rollback = {}) {
  throw Refusal{code, std::move(after_rollback)};
}
inline void RefuseIf(bool refused, ResponseCode code) {
  if (refused) Refuse(code);
}

}  // namespace server
