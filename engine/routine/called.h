#pragma once
// Calls that answer by a callback, awaited like any other wait of a routine:
//
//   const Choice choice = co_await Called(UIDialog_StockTray::Open, dishId, count);
//   if (!co_await Called(CookingApi::Get, cooking)) co_return;
//   co_await Called([&](auto closed) { window->Close(closed); });
//
// What the callback gets beyond the first value is dropped; only its first call counts. Once the callback
// was thrown away without a call, the routine ends, and what it holds is let go.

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
  auto source = std::make_shared<char>();
  const std::weak_ptr<void> watched = source;
  function([result, source = std::move(source)](const Result& value, const auto&...) {
    if (!*result) *result = value;
  });
  WaitForCall<Result> wait{Until([result] { return result->has_value(); }), result};
  wait.wait.source = watched;
  wait.wait.has_source = true;
  return wait;
}

template <typename Function>
auto Called(Function function) {
  const auto is_called = std::make_shared<bool>(false);
  auto source = std::make_shared<char>();
  const std::weak_ptr<void> watched = source;
  function([is_called, source = std::move(source)](const auto&...) { *is_called = true; });
  WaitFor wait = Until([is_called] { return *is_called; });
  wait.wait.source = watched;
  wait.wait.has_source = true;
  return wait;
}

namespace details {
template <typename Callback>
struct Told;  // what a callback is told first
template <typename First, typename... Rest>
struct Told<std::function<void(First, Rest...)>> {
  using type = std::decay_t<First>;
};
template <>
struct Told<std::function<void()>> {
  using type = void;
};
}  // namespace details

// A function whose last parameter is the callback.
template <typename Return, typename... Params, typename... Args>
  requires(sizeof...(Params) == sizeof...(Args) + 1)
auto Called(Return (*function)(Params...), Args&&... args) {
  using Callback = std::decay_t<std::tuple_element_t<sizeof...(Args), std::tuple<Params...>>>;
  using Result = typename details::Told<Callback>::type;
  const auto call = [&](auto answer) { function(std::forward<Args>(args)..., answer); };
  if constexpr (std::is_void_v<Result>) {
    return Called(call);
  } else {
    return Called<Result>(call);
  }
}

}  // namespace engine
