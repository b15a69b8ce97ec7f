/*
 * Binds the component's three fields to the description by name; renaming a member leaves the
 * described name unchanged.
 */
#include "game/cafe/cafe_map_point.h"

#include "engine/object/description.h"
#include "engine/object/object.h"

namespace game {

COMPONENT(CafeMapPoint)

void CafeMapPoint::Describe(Description& d) {
  d.Field("TransformStartingPoint", &CafeMapPoint::TransformStartingPoint);
  d.Field("TransformLeftUp", &CafeMapPoint::TransformLeftUp);
  d.Field("TransformRightDown", &CafeMapPoint::TransformRightDown);
}

}  // namespace game
