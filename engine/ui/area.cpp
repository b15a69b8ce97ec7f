/*
 * Lets layouts create the undrawn box through the object element.
 */
#include "engine/ui/area.h"

#include "engine/object/description.h"

namespace engine {

ELEMENT("object", Area)

}  // namespace engine
