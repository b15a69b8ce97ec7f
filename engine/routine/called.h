#pragma once
// Calls that answer by a callback, awaited like any other wait of a routine:
//
//   const int coins = co_await Called<int>([&](auto paid) { Cashier().Ask(dish, paid); });
//   co_await Called([&](auto done) { figure.Play("bow", done); });
//
// What the callback gets beyond the first value is dropped; only its first call counts. Once the callback
// was thrown away without a call, the routine ends, and what it holds is let go.
//
// A function that gives an OutcomeOf can be a routine that belongs to nobody. It begins at once and goes on
// to its end, whether or not somebody waits for its result, and may itself wait for others of its kind only:
//
//   OutcomeOf<int> Sell(Dish dish) {
//     const int coins = co_await Called<int>([&](auto paid) { Cashier().Ask(dish, paid); });
//     Purse().Add(coins);  // also if the window that sold the dish is closed by now
//     co_return coins;
//   }

#include <optional>

#include "engine/routine/routine.h"

namespace engine {

namespace details {

// Who will make a call. When he is gone, so are the routines that wait for it.
struct Caller {
  std::function<void()> then;  // goes on at once; components' routines look for themselves, once a frame

  void Tell() {
    if (const auto go_on = std::exchange(then, nullptr)) go_on();
  }
};

// Lets a routine that belongs to nobody go on with the call, or end without it.
void GoOnWith(const std::weak_ptr<void>& caller, std::coroutine_handle<> routine);
void LogFault();  // inside a catch

}  // namespace details

// What is on its way, to one routine that awaits it, or to none.
template <typename Result>
struct OutcomeOf : WaitFor {
  struct promise_type;

  std::shared_ptr<std::optional<Result>> result;

  OutcomeOf(std::shared_ptr<std::optional<Result>> told, const std::shared_ptr<details::Caller>& caller)
      : WaitFor(Until([told] { return told->has_value(); })), result(std::move(told)) {
    wait.source = caller;
    wait.has_source = true;
  }

  // For whoever looks once a frame instead of awaiting it: whether it is there, and what it is then.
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

// Whether it went well.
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

// The routine goes no further, nor do those that await it.
inline WaitFor EndHere() {
  return Called([](const auto&) {});
}

}  // namespace engine
