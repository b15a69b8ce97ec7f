#pragma once
// The marks on a café map's picture.

#include "engine/object/component.h"
#include "game/names.h"

namespace game {

// Belongs to the template of the map; all positions are relative to it.
class CafeMapPoint : public Component {
 public:
  FIELDS(Ref<Object>, TransformStartingPoint_);  // the front corner of the floor
  FIELDS(Ref<Object>, TransformLeftUp_);         // the limits of the camera
  FIELDS(Ref<Object>, TransformRightDown_);
};

}  // namespace game
