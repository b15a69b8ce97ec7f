#pragma once
// Calls that answer by a callback, awaited like any other wait of a routine:
//
//   const bool again = co_await Called<bool>([&](auto answer) { Ask("Once more?", answer); });
//   co_await Called([&](auto closed) { window->Close(closed); });
//
// What the callback gets beyond the first value is dropped; only its first call counts. If it never comes,
// the routine waits until it is ended from outside.

#include <optional>

#include "engine/routine/routine.h"

namespace engine {

template <typename Result>
struct WaitForCall : WaitFor {
  std::shared_ptr<std::optional<Result>> result;
  Result await_resume() const { return std::move(**result); }
};

template <typename Result, typename Function>
auto Called(Function function) {
  const auto result = std::make_shared<std::optional<Result>>();
  function([result](const Result& value, const auto&...) {
    if (!*result) *result = value;
  });
  return WaitForCall<Result>{Until([result] { return result->has_value(); }), result};
}

template <typename Function>
auto Called(Function function) {
  const auto is_called = std::make_shared<bool>(false);
  function([is_called](const auto&...) { *is_called = true; });
  return Until([is_called] { return *is_called; });
}

}  // namespace engine
