#pragma once
// Managers that live from their first use to the end of the program.

#include "engine/object/object.h"

namespace engine {

// The object that keeps them across scene changes.
Object& GlobalObject();

// The program's only T, created by the first call.
template <typename T>
T& GlobalData() {
  static Ref<T> inst;
  if (!inst) inst = GlobalObject().GetOrAdd<T>();
  return *inst;
}

}  // namespace engine
