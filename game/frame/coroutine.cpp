#include "game/frame/coroutine.h"

#include "engine/object/world.h"

namespace game {
namespace {

class Host : public Component {};

Routine Wait(float seconds, std::function<void()> func) {
  co_await Seconds(seconds);
  func();
}

Routine Repeat(float seconds, std::function<void()> func) {
  while (true) {
    func();
    co_await Seconds(seconds);
  }
}

}  // namespace

RoutineHandle ExecCoroutine(Routine routine) {
  static Ref<Host> host;
  if (!host) {
    Object& container = Object::Make("__QVCoroutineContainer");
    container.KeepAcrossScenes();
    host = container.Add<Host>();
  }
  return host->Start(std::move(routine));
}

RoutineHandle WaitFunc(Component& host, float seconds, std::function<void()> func) {
  return host.Start(Wait(seconds, std::move(func)));
}

RoutineHandle UpdatePerSecond(Component& host, float seconds, std::function<void()> func) {
  return host.Start(Repeat(seconds, std::move(func)));
}

}  // namespace game
