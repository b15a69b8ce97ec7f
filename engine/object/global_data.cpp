/*
 * Finds the object that carries the managers by name, or makes it on first need and marks it as
 * kept.
 */
#include "engine/object/global_data.h"

#include "engine/object/world.h"

namespace engine {

Object& GlobalObject() {
  constexpr const char* kName = "_GlobalData";
  if (Object* object = TheWorld().Find(kName)) return *object;
  Object& object = Object::Make(kName);
  object.KeepAcrossScenes();
  return object;
}

}  // namespace engine
