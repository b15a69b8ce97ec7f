#pragma once
// The marks on a café map's picture.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// Stands on the template of the map; all places are relative to that.
class CafeMapPoint : public Component {
 public:
  FIELDS(Ref<Object>, TransformStartingPoint_);  // the front corner of the floor
  FIELDS(Ref<Object>, TransformLeftUp_);         // how far the camera goes
  FIELDS(Ref<Object>, TransformRightDown_);
};

}  // namespace game
