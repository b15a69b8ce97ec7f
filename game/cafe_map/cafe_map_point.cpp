/*
 * Registers the component whose marks place the floor and limit the camera.
 */
#include "game/cafe_map/cafe_map_point.h"

#include "engine/object/description.h"

namespace game {

COMPONENT(CafeMapPoint)

}  // namespace game
