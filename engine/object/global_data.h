#pragma once
// Managers that live from their first use to the end of the program.

#include "engine/object/object.h"

namespace engine {

// The object that carries them through all changes of scenes.
Object& GlobalObject();

// The one T of the program; made and put there by the first call.
template <typename T>
T& GlobalData() {
  static Ref<T> inst;
  if (!inst) inst = GlobalObject().GetOrAdd<T>();
  return *inst;
}

}  // namespace engine
