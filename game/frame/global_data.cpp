/*
 * Finds the object that outlives all scenes by its name, and makes it if there is none.
 */
#include "game/frame/global_data.h"

#include "engine/object/world.h"

namespace game {

Object& GlobalObject() {
  constexpr const char* kName = "_GlobalData";
  if (Object* object = World::Inst().Find(kName)) return *object;
  Object& object = Object::Make(kName);
  object.KeepAcrossScenes();
  return object;
}

}  // namespace game
