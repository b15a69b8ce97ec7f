#pragma once
// Flows that belong to no object of the scene, and small ones in one line.

#include <functional>

#include "engine/object/component.h"
#include "state/names.h"

namespace game {

// Calls `func` after so many seconds of game time, in the next frame at the earliest; never if the host has
// gone by then.
RoutineHandle WaitFunc(Component& host, float seconds, std::function<void()> func);
// Calls `func` now and then every so many seconds, as long as the host lives.
RoutineHandle UpdatePerSecond(Component& host, float seconds, std::function<void()> func);

}  // namespace game
