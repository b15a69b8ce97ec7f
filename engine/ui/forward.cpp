/*
 * Makes the component known to layouts, with its one field.
 */
#include "engine/ui/forward.h"

#include "engine/object/description.h"

namespace engine {

ELEMENT("forward", Forward)

void Forward::Describe(Description& d) {
  d.Fields<&Forward::to_>();
}

}  // namespace engine
