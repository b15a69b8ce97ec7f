#pragma once
// Awaits functions that return their result through a callback:
//
//   const int coins = co_await Called<int>([&](auto paid) { Cashier().Ask(dish, paid); });
//   co_await Called([&](auto done) { figure.Play("bow", done); });
//
// Only the first value of the first call counts. If the callback is destroyed without being called, the
// routine ends and its variables are destroyed.
//
// A function that returns an OutcomeOf can itself be a coroutine that belongs to no component. It starts
// immediately and always runs to its end, even if nobody awaits its result. It may only await other functions
// of this kind:
//
//   OutcomeOf<int> Sell(Dish dish) {
//     const int coins = co_await Called<int>([&](auto paid) { Cashier().Ask(dish, paid); });
//     Purse().Add(coins);  // also if the window that sold the dish is closed by now
//     co_return coins;
//   }

#include <coroutine>
#include <functional>
#include <memory>
#include <optional>
#include <utility>

#include "engine/routine/routine.h"

namespace engine {

namespace details {

// The sender of a call. When it is destroyed, routines that wait for it end.
struct Caller {
  std::function<void()> then;  // resumes immediately; routines of components poll once a frame instead

  void Tell() {
    if (const auto go_on = std::exchange(then, nullptr)) go_on();
  }
};

// Resumes a routine that belongs to no component when the call comes, or destroys it if the caller is gone.
void GoOnWith(const std::weak_ptr<void>& caller, std::coroutine_handle<> routine);
void LogFault();  // inside a catch

}  // namespace details

// A result that isn't there yet. At most one routine may await it.
template <typename Result>
struct OutcomeOf : WaitFor {
  struct promise_type;

  std::shared_ptr<std::optional<Result>> result;

  OutcomeOf(std::shared_ptr<std::optional<Result>> told, const std::shared_ptr<details::Caller>& caller)
      : WaitFor(Until([told] { return told->has_value(); })), result(std::move(told)) {
    wait.source = caller;
    wait.has_source = true;
  }

  // For code that polls once a frame instead of awaiting: whether the result is there, and the result.
  bool IsThere() const { return result->has_value(); }
  const Result& Value() const { return **result; }

  bool await_ready() const noexcept { return IsThere(); }
  template <typename Promise>
  void await_suspend(std::coroutine_handle<Promise> frame) {
    if constexpr (requires { frame.promise().running; }) {
      WaitFor::await_suspend(frame);
    } else {
      details::GoOnWith(wait.source, frame);
    }
  }
  Result await_resume() const { return std::move(**result); }
};

// True means success.
using Outcome = OutcomeOf<bool>;

template <typename Result>
struct OutcomeOf<Result>::promise_type {
  std::shared_ptr<std::optional<Result>> result = std::make_shared<std::optional<Result>>();
  std::shared_ptr<details::Caller> caller = std::make_shared<details::Caller>();

  OutcomeOf get_return_object() { return {result, caller}; }
  std::suspend_never initial_suspend() noexcept { return {}; }
  std::suspend_never final_suspend() noexcept {
    if (*result) caller->Tell();
    return {};
  }
  void return_value(Result value) { *result = std::move(value); }
  void unhandled_exception() { details::LogFault(); }
};

template <typename Result, typename Function>
OutcomeOf<Result> Called(Function function) {
  const auto result = std::make_shared<std::optional<Result>>();
  auto caller = std::make_shared<details::Caller>();
  OutcomeOf<Result> wait(result, caller);
  function([result, caller = std::move(caller)](Result value, const auto&...) {
    if (*result) return;
    *result = std::move(value);
    caller->Tell();
  });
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

// Ends the routine, and those that await it.
inline WaitFor EndHere() {
  return Called([](const auto&) {});
}

}  // namespace engine
