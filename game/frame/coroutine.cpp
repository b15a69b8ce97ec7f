/*
 * Runs a function once after a delay, or repeatedly, as a routine of the given component.
 */
#include "game/frame/coroutine.h"

namespace game {
namespace {

Routine Wait(float seconds, std::function<void()> func) {
  co_await Seconds(seconds);
  func();
}

Routine Repeat(float seconds, std::function<void()> func) {
  while (true) {
    // Called before the wait, so the first call doesn't wait for `seconds` to pass.
    func();
    co_await Seconds(seconds);
  }
}

}  // namespace

RoutineHandle WaitFunc(Component& host, float seconds, std::function<void()> func) {
  return host.Start(Wait(seconds, std::move(func)));
}

RoutineHandle UpdatePerSecond(Component& host, float seconds, std::function<void()> func) {
  return host.Start(Repeat(seconds, std::move(func)));
}

}  // namespace game
