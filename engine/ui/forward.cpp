#include "engine/ui/forward.h"

#include "engine/object/description.h"

namespace engine {

ELEMENT("forward", Forward)

void Forward::Describe(Description& d) {
  d.Field("to", &Forward::to_);
}

}  // namespace engine
