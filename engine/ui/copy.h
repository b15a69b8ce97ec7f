#pragma once
// Copies of living objects.

#include "engine/object/object.h"

namespace engine {

// An object like this one with all below it, as they are now. References inside it lead into the copy.
Object& CopyObject(const Object& original, Object* parent);

}  // namespace engine
